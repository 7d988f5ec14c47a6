import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { LightButton } from './LightButton';

type Props = { sectionName: string; onPress: () => void };

export function SeeAllButton({ sectionName, onPress }: Props) {
  const styles = useStyle();
  return (
    <LightButton
      title={`${t('homeScreen:seeAll')} ${sectionName}`}
      viewProps={styles.frame}
      textProps={styles.text}
      onPress={onPress}
    />
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  // Less prominent than other buttons, because a screen has one under each of its rows.
  frame: {
    backgroundColor: 'transparent',
    borderWidth: 1,
    borderColor: colors.lightBorder,
    ...Alignment.MHmedium,
    ...Alignment.MTsmall,
  },
  text: { color: colors.priceColor },
}));
