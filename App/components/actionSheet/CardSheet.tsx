import { View } from 'react-native';
import { useDebounce } from '@/components/hooks/useDebounce';
import { Dialog } from '@/components/overlay/Dialog';
import { Touch } from '@/components/Touch';
import { TextDefault } from '@/components/typography/TextDefault';
import { afterInteractions } from '@/platform/interactions';
import { Alignment } from '@/theme/alignment';
import { COLORS } from '@/theme/colors';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';
import { type ActionSheetProps, type SheetEntry, useSheet } from './sheetEntries';

const FADE = 190;

/** Android has no such sheet: a card in the middle of the screen. */
export function CardSheet(props: ActionSheetProps) {
  const { visible, close, title, entries } = useSheet(props);
  const styles = useStyle();
  const choose = useDebounce((entry: SheetEntry) => {
    // What an action opens, such as the camera, finds the sheet gone.
    afterInteractions(entry.action);
    if (entry !== entries.at(-1)) close();
  });
  return (
    <Dialog
      visible={visible}
      label={title}
      enter={FADE}
      leave={FADE}
      backdrop={COLORS.blackO6}
      hiddenWhileMoving
      onPressOutside={close}
      onBack={close}
    >
      <View style={styles.card}>
        <TextDefault semiBold H5 role="heading" style={Alignment.MBsmall}>
          {title}
        </TextDefault>
        {entries.map((entry) => (
          <Touch key={entry.title} onPress={() => choose(entry)} style={Alignment.PVsmall}>
            <TextDefault link>{entry.title}</TextDefault>
          </Touch>
        ))}
      </View>
    </Dialog>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  card: {
    width: Metrics.screenWidth * 0.8,
    borderRadius: 5,
    backgroundColor: colors.cardContainer,
    ...Alignment.Plarge,
  },
}));
