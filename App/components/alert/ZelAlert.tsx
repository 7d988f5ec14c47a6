import { memo, type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Dialog } from '@/components/overlay/Dialog';
import { t } from '@/i18n/translate';
import { AlertContent } from './AlertContent';

/** Without a `title` or `rightBtnText`, the dialog keeps the text of the previous alert. */
export type AlertOptions = {
  /** Short HTML, which can contain links. */
  title?: string;
  description?: string;
  rightBtnText?: string;
  cancelBtn?: string;
  /** Called when the right button is pressed, just before the dialog closes. */
  action?: () => void;
  leftAction?: () => void;
  /** Called when the cross is pressed, or the left button if there is no `leftAction`. */
  onCancel?: () => void;
  showCross?: boolean;
  /** Highlights the right button instead of the left one. */
  swapColors?: boolean;
  /** For alerts that must stay open: the right button doesn't close the dialog, and other alerts are ignored. */
  blockerAlert?: boolean;
  /** For alerts that nobody waits for: they are ignored while another one is open. */
  isMinor?: boolean;
  customComponent?: ReactNode;
  /** Accessibility label, for alerts whose heading is in `customComponent`. */
  label?: string;
};

export type AlertHandle = { showAlert: (options: AlertOptions) => void; closeAlert: () => void };

type Props = { ref?: Ref<AlertHandle>; rightTextStyle?: StyleProp<TextStyle>; leftTextStyle?: StyleProp<TextStyle> };

type AlertState = AlertOptions & { visible: boolean };

/**
 * Hides the alert and removes its callbacks. The texts stay, because they are visible during the fade-out and are the
 * defaults for the next alert.
 */
const toClosedState = (state: AlertState): AlertState => ({
  ...state,
  visible: false,
  action: undefined,
  leftAction: undefined,
  onCancel: undefined,
});

function toNextState(state: AlertState, options: AlertOptions): AlertState {
  // A blocking alert, such as the request to update the app, stays open.
  if (state.visible && (state.blockerAlert || options.isMinor)) return state;
  return { title: state.title, rightBtnText: state.rightBtnText, ...options, visible: true };
}

export const ZelAlert = memo(function ZelAlert({ ref, rightTextStyle, leftTextStyle }: Props) {
  const [state, setState] = useState<AlertState>(() => ({ visible: false, rightBtnText: t('alertZel:LOGIN') }));
  const [handle] = useState<AlertHandle>(() => ({
    showAlert: (options) => setState((current) => toNextState(current, options)),
    closeAlert: () => setState(toClosedState),
  }));
  useImperativeHandle(ref, () => handle, [handle]);

  const handlePress = (callback?: () => void, staysOpen = false) => {
    callback?.();
    // If the button's callback has opened another alert, keep that one open.
    if (!staysOpen) setState((current) => (current === state ? toClosedState(current) : current));
  };
  return (
    <Dialog
      opensOverDialogs
      visible={state.visible}
      openDuration={100}
      backdrop={'rgba(0,0,0,0.5)'}
      hiddenWhileAnimating
      label={state.label ?? state.title}
    >
      <AlertContent
        alert={state}
        onRightButton={() => handlePress(state.action, state.blockerAlert)}
        onLeftButton={() => handlePress(state.leftAction ?? state.onCancel)}
        onClose={() => handlePress(state.onCancel)}
        showAlert={handle.showAlert}
        rightTextStyle={rightTextStyle}
        leftTextStyle={leftTextStyle}
      />
    </Dialog>
  );
});
