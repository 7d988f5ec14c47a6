import { type FlashMessageSeverity, FlashMessageType } from '@/config/CommonEnums';
import { getObjectProperty } from '@/utils/ValueHelpers';

export type FlashMessageOptions = {
  message: string;
  description?: string;
  alertType?: FlashMessageSeverity;
  onHide?: () => void;
};

export type FlashMessage = Required<Omit<FlashMessageOptions, 'onHide'>> & Pick<FlashMessageOptions, 'onHide'>;

type ShowFlash = (message: FlashMessage) => void;

let currentHost: ShowFlash | undefined;
let waitingMessage: FlashMessage | undefined;

/**
 * Registers the component that shows flash messages. If a message was waiting for it, the component shows it now.
 * Returns a function that unregisters the component.
 */
export function registerFlashMessageHost(newHost: ShowFlash) {
  currentHost = newHost;
  if (waitingMessage) newHost(waitingMessage);
  waitingMessage = undefined;
  return () => {
    if (currentHost === newHost) currentHost = undefined;
  };
}

export function showFlashMessage({
  message,
  description = '',
  alertType = FlashMessageType.SUCCESS,
  onHide,
}: FlashMessageOptions) {
  const flash = { message, description, alertType, onHide };
  if (currentHost) currentHost(flash);
  else waitingMessage = flash;
}

export function showErrorMessage(error?: unknown, onHide?: () => void) {
  showFlashMessage({
    message: getText(error) || 'Something went wrong please try again',
    alertType: FlashMessageType.DANGER,
    onHide,
  });
}

function getText(error: unknown) {
  if (typeof error === 'string') return error;
  const message = getObjectProperty(error, 'message');
  return typeof message === 'string' ? message : '';
}
