import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '@/components/buttons/IconButton';
import { useThrottledCallback } from '@/components/hooks/useThrottledCallback';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import { isDeepEqual } from '@/store/selectors/isDeepEqual';
import { Alignment } from '@/theme/alignment';
import { COLORS } from '@/theme/colors';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { scaleByFontScale } from '@/theme/scaleByFontScale';

export interface DetailContactAction {
  id: number;
  label: string;
  customImage?: ReactNode;
  /** Name of a glyph in the app's icon font, used if there is no `customImage`. */
  icon?: string;
  show: boolean;
  action: () => void;
}

type Props = {
  options: readonly DetailContactAction[];
  /** Opens the ad's form. If set, an "Edit" button replaces the contact buttons. */
  onEdit?: () => void;
  disabled?: boolean;
};

const EDIT_BUTTON_HEIGHT = scaleByFontScale(45);
const BAR_HEIGHT = Math.max(40 + scaleByFontScale(20), 10 + EDIT_BUTTON_HEIGHT);

export const DetailBottomTab = memo(function DetailBottomTab({ options, onEdit, disabled = false }: Props) {
  const { bottom } = useSafeAreaInsets();
  const styles = useStyle();
  const edit = useThrottledCallback(onEdit);
  const contactSeller = useThrottledCallback((action: () => void) => action());
  if (!onEdit && !options.length) return <View style={{ height: bottom }} />;
  const shownOptions = options.filter(({ show }) => show);
  return (
    <View style={[styles.bar, { height: BAR_HEIGHT + bottom, paddingBottom: bottom }]}>
      {onEdit ? (
        <IconButton title={t('bottomTabs:edit')} viewProps={styles.edit} onPress={() => edit()} />
      ) : (
        shownOptions.map(({ id, label, customImage, icon, action }) => (
          <Touchable
            key={id}
            disabled={disabled}
            pressedOpacity={0.9}
            onPress={() => contactSeller(action)}
            style={styles.cell}
          >
            <View style={styles.disc}>
              <View style={styles.iconCircle}>
                {customImage ?? <VectorIcon name={icon} size={Metrics.icons.small} color={COLORS.white} />}
              </View>
            </View>
            <TextDefault medium small numberOfLines={1}>
              {label}
            </TextDefault>
          </Touchable>
        ))
      )}
    </View>
  );
}, isDeepEqual);

const useStyle = createStyleHook(({ colors, dark }) => ({
  bar: {
    flexDirection: 'row',
    justifyContent: 'center',
    backgroundColor: colors.cardContainer,
    boxShadow: `0px -1px 4px ${dark ? COLORS.white005 : COLORS.blackO1}`,
    ...Alignment.PHsmall,
  },
  edit: { flex: 1, height: EDIT_BUTTON_HEIGHT, borderRadius: 15, alignSelf: 'center' },
  cell: { width: '33%', alignItems: 'center', marginTop: -14 },
  disc: {
    width: 55,
    height: 55,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.cardContainer,
  },
  iconCircle: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primary,
  },
}));
