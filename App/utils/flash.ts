import { type FlashKind, FlashMessageType } from '@/config/CommonEnums';
import { memberOf } from '@/utils/ValueHelpers';

export type FlashMessageOptions = {
  message: string;
  description?: string;
  alertType?: FlashKind;
  /** Runs when the bar disappears. */
  onHide?: () => void;
};

export type FlashMessage = Required<Omit<FlashMessageOptions, 'onHide'>> & Pick<FlashMessageOptions, 'onHide'>;

type FlashHost = (message: FlashMessage) => void;

let host: FlashHost | undefined;
let unseen: FlashMessage | undefined;

/** For the one host that draws the bar; it gets the last message raised before it was there. */
export function hostFlashMessages(next: FlashHost) {
  host = next;
  if (unseen) next(unseen);
  unseen = undefined;
  return () => {
    if (host === next) host = undefined;
  };
}

export function showFlashMessage({
  message,
  description = '',
  alertType = FlashMessageType.SUCCESS,
  onHide,
}: FlashMessageOptions) {
  const flash = { message, description, alertType, onHide };
  if (host) host(flash);
  else unseen = flash;
}

/** Takes what a `catch` caught, a text, or nothing. */
export function showErrorMessage(error?: unknown, onHide?: () => void) {
  showFlashMessage({
    message: textOf(error) || 'Something went wrong please try again',
    alertType: FlashMessageType.DANGER,
    onHide,
  });
}

function textOf(error: unknown) {
  if (typeof error === 'string') return error;
  const message = memberOf(error, 'message');
  return typeof message === 'string' ? message : '';
}
