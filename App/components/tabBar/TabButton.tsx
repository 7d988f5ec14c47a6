import { View } from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Pressable } from '@/components/Pressable';
import { TextDefault } from '@/components/typography/TextDefault';
import type { BOTTOM_TAB } from '@/config/RouteConstants';
import { useTranslation } from '@/i18n/translate';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { SellTabIcon } from './SellTabIcon';

type Props = { tab: (typeof BOTTOM_TAB)[keyof typeof BOTTOM_TAB]; isActive: boolean; onPress: () => void };

export function TabButton({ tab, isActive, onPress }: Props) {
  const { t } = useTranslation('bottomTabs');
  const styles = useStyle();
  const isSellTab = tab.icon === 'sell';
  return (
    <Pressable
      role="tab"
      aria-selected={isActive}
      aria-label={t(tab.label)}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && !isSellTab && styles.pressed]}
    >
      {isActive && <View style={styles.activeIndicator} />}
      {isSellTab ? (
        <>
          <SellTabIcon />
          <View style={styles.gap} />
        </>
      ) : (
        <VectorIcon name={`${tab.icon}-${isActive ? 'active' : 'Inactive'}`} size={Metrics.icons.xSmall} />
      )}
      <TextDefault
        medium
        small
        center
        numberOfLines={1}
        adjustsFontSizeToFit
        maxFontSizeMultiplier={1.3}
        style={isActive ? styles.activeLabel : styles.label}
      >
        {t(tab.label)}
      </TextDefault>
    </Pressable>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  activeIndicator: { position: 'absolute', top: 0, width: '50%', height: 2, backgroundColor: colors.primary },
  button: { width: '20%', height: '100%', alignItems: 'center', justifyContent: 'space-evenly' },
  pressed: { opacity: 0.5 },
  gap: { width: 24, height: 24 },
  label: { color: colors.lightFontColor },
  activeLabel: { color: colors.primary },
}));
