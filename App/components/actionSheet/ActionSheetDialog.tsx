import { View } from 'react-native';
import { useThrottledCallback } from '@/components/hooks/useThrottledCallback';
import { Dialog } from '@/components/overlay/Dialog';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { runAfterInteractions } from '@/platform/interactions';
import { Alignment } from '@/theme/alignment';
import { COLORS } from '@/theme/colors';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { type ActionSheetOption, type ActionSheetProps, useActionSheetState } from './useActionSheetState';

const FADE_MS = 190;

/** Action sheet for platforms without a native one (Android and browsers): a dialog with a list of actions. */
export function ActionSheetDialog(props: ActionSheetProps) {
  const { visible, close, title, entries } = useActionSheetState(props);
  const styles = useStyle();
  const selectEntry = useThrottledCallback((entry: ActionSheetOption) => {
    // Run the action after the sheet has closed, so that the sheet doesn't cover what the action opens.
    runAfterInteractions(entry.action);
    const isCancel = entry === entries.at(-1);
    // The action of "Cancel" already closes the sheet.
    if (!isCancel) close();
  });
  return (
    <Dialog
      visible={visible}
      label={title}
      openDuration={FADE_MS}
      closeDuration={FADE_MS}
      backdrop={COLORS.blackO6}
      hiddenWhileAnimating
      onPressOutside={close}
      onBack={close}
    >
      <View style={styles.card}>
        <TextDefault semiBold H5 role="heading" style={Alignment.MBsmall}>
          {title}
        </TextDefault>
        {entries.map((entry) => (
          <Touchable key={entry.title} onPress={() => selectEntry(entry)} style={Alignment.PVsmall}>
            <TextDefault link>{entry.title}</TextDefault>
          </Touchable>
        ))}
      </View>
    </Dialog>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  card: {
    width: Metrics.screenWidth * 0.8,
    borderRadius: 5,
    backgroundColor: colors.cardContainer,
    ...Alignment.Plarge,
  },
}));
