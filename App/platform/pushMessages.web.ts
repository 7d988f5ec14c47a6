import { atNextStart } from './atNextStart.web';
import type { NotificationStatus } from './notificationTypes';
import type { PushMessage, PushMessages } from './pushMessages';

type Listener = (message: PushMessage) => void;

type Controls = {
  status: NotificationStatus;
  /** A message arrives in the open app, is tapped in the background, or will have started the app after a reload. */
  deliver(message: PushMessage, how?: 'inFront' | 'tapped' | 'atNextStart'): void;
};

const start = atNextStart<PushMessage>('push');
const inFront = new Set<Listener>();
const tapped = new Set<Listener>();

function subscribe(listeners: Set<Listener>, listener: Listener) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const pushMessages: PushMessages & Controls = {
  status: 'authorized',
  askPermission: async () => pushMessages.status,
  token: async () => 'browser-push-token',
  onMessage: (listener) => subscribe(inFront, listener),
  onOpened: (listener) => subscribe(tapped, listener),
  launchMessage: async () => start.value,
  deliver(message, how = 'inFront') {
    if (how === 'atNextStart') return start.leave(message);
    for (const listener of how === 'tapped' ? tapped : inFront) listener(message);
  },
};
