import { memo } from 'react';
import { View } from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { ICON_TYPES, type IconFont } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';

type ActiveProps = {
  title: string;
  /** Deactivates the section. Undefined for the first section, which can't be removed or moved. */
  onDeactivate?: () => void;
  /** Moves the section up or down by one position, for users who can't drag it. */
  onMove: (offset: -1 | 1) => void;
};

/** A section that is shown on the home screen, with buttons that remove it and move it up. */
export const HomeSectionActiveCard = memo(function HomeSectionActiveCard(props: ActiveProps) {
  const { title, onDeactivate, onMove } = props;
  const styles = useStyle();
  const { color } = styles.activeTitle;
  // The first section can't be removed or moved, so its buttons are left out.
  const isFirstSection = !onDeactivate;
  return (
    <View style={[styles.card, styles.active]}>
      {isFirstSection ? (
        <View style={styles.end} />
      ) : (
        <Touchable aria-label={`${t('common:remove')}: ${title}`} onPress={onDeactivate} style={styles.end}>
          <Glyph name="remove-outline" iconType={ICON_TYPES.Ionicons} color={color} />
        </Touchable>
      )}
      <TextDefault link medium numberOfLines={2} style={[styles.title, styles.activeTitle]}>
        {title}
      </TextDefault>
      {isFirstSection ? (
        <View style={styles.end} />
      ) : (
        <Touchable
          aria-label={`${t('spoken:moveUp')}: ${title}`}
          onPress={() => onMove(-1)}
          accessibilityActions={[{ name: 'down', label: t('spoken:moveDown') }]}
          onAccessibilityAction={() => onMove(1)}
          style={styles.end}
        >
          <Glyph name="drag-handle" iconType={ICON_TYPES.MaterialIcons} color={color} />
        </Touchable>
      )}
    </View>
  );
});

type InActiveProps = { title: string; onActivate: () => void };

export const HomeSectionInActiveCard = memo(function HomeSectionInActiveCard({ title, onActivate }: InActiveProps) {
  const styles = useStyle();
  return (
    <View style={[styles.card, styles.inactive]}>
      <Touchable aria-label={`${t('spoken:add')}: ${title}`} onPress={onActivate} style={styles.end}>
        <Glyph name="add-sharp" iconType={ICON_TYPES.Ionicons} color={styles.inactiveTitle.color} />
      </Touchable>
      <TextDefault link medium numberOfLines={2} style={[styles.title, styles.inactiveTitle]}>
        {title}
      </TextDefault>
    </View>
  );
});

const Glyph = (props: { name: string; iconType: IconFont; color: string }) => (
  <VectorIcon size={Metrics.icons.xSmall} {...props} />
);

const useStyle = createStyleHook(({ colors }) => ({
  card: { minHeight: 55, flexDirection: 'row', alignItems: 'center', borderRadius: 8, overflow: 'hidden' },
  active: { backgroundColor: colors.primary },
  inactive: { backgroundColor: colors.cardContainer },
  end: { width: 45, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, ...Alignment.PHxSmall, ...Alignment.PVxSmall },
  activeTitle: { color: colors.white },
  inactiveTitle: { color: colors.lightFontColor },
}));
