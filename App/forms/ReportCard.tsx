import { useTheme } from '@react-navigation/native';
import { View } from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { ICON_TYPES } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import type { FormFile } from '@/services/records/posting';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { bytesToHumanReadable } from '@/utils/format';

type Props = { report: FormFile; deleteReport: () => void };

export function ReportCard({ report: { type = '', size = 0, label = '' }, deleteReport }: Props) {
  const { colors } = useTheme();
  const styles = useStyle();
  const isPdf = type.slice(-3).toLowerCase() === 'pdf';
  const glyph = isPdf
    ? { iconType: ICON_TYPES.AntDesign, name: 'file-pdf' }
    : { iconType: ICON_TYPES.FontAwesome, name: 'file-image-o' };
  return (
    <View style={styles.card}>
      <View style={styles.icon}>
        <VectorIcon {...glyph} size={Metrics.icons.small} color={colors.primary} />
      </View>
      <View style={styles.texts}>
        <TextDefault link semiBold forceRTL={false} numberOfLines={2}>
          {label}
        </TextDefault>
        <TextDefault small style={styles.size}>
          {bytesToHumanReadable(size)}
        </TextDefault>
      </View>
      <Touchable
        aria-label={`${t('common:remove')}: ${label}`}
        hitSlop={10}
        onPress={deleteReport}
        style={Alignment.Psmall}
      >
        <VectorIcon
          iconType={ICON_TYPES.AntDesign}
          name="delete"
          size={Metrics.icons.small}
          color={colors.placeholderFontColor}
        />
      </Touchable>
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 8,
    borderWidth: 1,
    borderColor: colors.lightBorder,
    ...Alignment.Psmall,
    ...Alignment.MTsmall,
  },
  icon: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: colors.lightButtonBackground,
  },
  texts: { flex: 1, ...Alignment.PHsmall },
  size: { color: colors.placeholderFontColor },
}));
