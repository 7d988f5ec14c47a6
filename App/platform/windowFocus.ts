import { AppState } from 'react-native';
import { __iOS__ } from './flags';

let hasFocus = true;
let waiting: (() => void)[] = [];

function turn(focused: boolean) {
  hasFocus = focused;
  if (!focused) return;
  const tasks = waiting;
  waiting = [];
  for (const task of tasks) task();
}

if (__iOS__) AppState.addEventListener('change', (state) => turn(state === 'active'));
else {
  AppState.addEventListener('focus', () => turn(true));
  AppState.addEventListener('blur', () => turn(false));
}

/**
 * Runs `task` as soon as the app's own window has the focus, without which no keyboard opens. A question of the system
 * takes it, on Android any dialog does, and it comes back a moment after they have gone.
 */
export function whenFocused(task: () => void) {
  if (hasFocus) task();
  else waiting.push(task);
}
