import { memo, type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Dialog } from '@/components/overlay/Dialog';
import { t } from '@/i18n/translate';
import { AlertCard } from './AlertCard';

/** What a dialog shows and does. A field given without a value counts as given. */
export type AlertOptions = {
  /** Short HTML; links may be tapped. Left out, the last dialog's title stays, and so does `rightBtnText`. */
  title?: string;
  description?: string;
  rightBtnText?: string;
  cancelBtn?: string;
  /** Runs on the accept button, just before the dialog closes. */
  action?: () => void;
  /** Runs on the cancel button instead of `onCancel`. */
  leftAction?: () => void;
  onCancel?: () => void;
  showCross?: boolean;
  /** Makes accept the highlighted button. */
  swapColors?: boolean;
  /** Accepting leaves the dialog up, and no other dialog takes its place. */
  blockerAlert?: boolean;
  customComponent?: ReactNode;
  /** What a screen reader calls it, where the heading stands in `customComponent`. */
  label?: string;
};

export type AlertHandle = { showAlert: (options: AlertOptions) => void; closeAlert: () => void };

type Props = { ref?: Ref<AlertHandle>; rightTextStyle?: StyleProp<TextStyle>; leftTextStyle?: StyleProp<TextStyle> };

type Shown = AlertOptions & { visible: boolean };

/** What was asked to be confirmed ends with its dialog; the texts stay while it fades, and the next one starts from them. */
const closed = (shown: Shown): Shown => ({
  ...shown,
  visible: false,
  action: undefined,
  leftAction: undefined,
  onCancel: undefined,
});

const next = (shown: Shown, options: AlertOptions): Shown =>
  shown.visible && shown.blockerAlert
    ? shown
    : { title: shown.title, rightBtnText: shown.rightBtnText, ...options, visible: true };

export const ZelAlert = memo(function ZelAlert({ ref, rightTextStyle, leftTextStyle }: Props) {
  const [shown, setShown] = useState<Shown>(() => ({ visible: false, rightBtnText: t('alertZel:LOGIN') }));
  const [handle] = useState<AlertHandle>(() => ({
    showAlert: (options) => setShown((now) => next(now, options)),
    closeAlert: () => setShown(closed),
  }));
  useImperativeHandle(ref, () => handle, [handle]);

  const press = (run?: () => void, stays = false) => {
    run?.();
    // What `run` has shown instead stays.
    if (!stays) setShown((now) => (now === shown ? closed(now) : now));
  };
  return (
    <Dialog
      anywhere
      visible={shown.visible}
      enter={100}
      backdrop={'rgba(0,0,0,0.5)'}
      hiddenWhileMoving
      label={shown.label ?? shown.title}
    >
      <AlertCard
        alert={shown}
        onAccept={() => press(shown.action, shown.blockerAlert)}
        onLeft={() => press(shown.leftAction ?? shown.onCancel)}
        onCross={() => press(shown.onCancel)}
        showAlert={handle.showAlert}
        rightTextStyle={rightTextStyle}
        leftTextStyle={leftTextStyle}
      />
    </Dialog>
  );
});
