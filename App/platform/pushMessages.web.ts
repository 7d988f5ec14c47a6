import { createLaunchValue } from './createLaunchValue.web';
import type { NotificationPermissionStatus } from './notificationTypes';
import type { PushMessage, PushMessages } from './pushMessages';

type Listener = (message: PushMessage) => void;

type TestControls = {
  status: NotificationPermissionStatus;
  /** Simulates a message in the foreground, a tap in the background, or a tap that launches the app after a reload. */
  deliver(message: PushMessage, how?: 'inFront' | 'tapped' | 'atNextStart'): void;
};

const launchMessage = createLaunchValue<PushMessage>('push');
const messageListeners = new Set<Listener>();
const tapListeners = new Set<Listener>();

function subscribe(listeners: Set<Listener>, listener: Listener) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const pushMessages: PushMessages & TestControls = {
  status: 'authorized',
  askPermission: async () => pushMessages.status,
  token: async () => 'browser-push-token',
  onMessage: (listener) => subscribe(messageListeners, listener),
  onOpened: (listener) => subscribe(tapListeners, listener),
  launchMessage: async () => launchMessage.value,
  deliver(message, how = 'inFront') {
    if (how === 'atNextStart') return launchMessage.saveForNextLaunch(message);
    for (const listener of how === 'tapped' ? tapListeners : messageListeners) listener(message);
  },
};
