import { AppState } from 'react-native';
import { __iOS__ } from './flags';

let hasFocus = true;
let pendingTasks: (() => void)[] = [];

function updateFocus(focused: boolean) {
  hasFocus = focused;
  if (!focused) return;
  const tasks = pendingTasks;
  pendingTasks = [];
  for (const task of tasks) task();
}

if (__iOS__) AppState.addEventListener('change', (state) => updateFocus(state === 'active'));
else {
  AppState.addEventListener('focus', () => updateFocus(true));
  AppState.addEventListener('blur', () => updateFocus(false));
}

/**
 * Runs `task` when the app's window has the focus, which is necessary to open the keyboard. A system dialog takes the
 * focus, on Android any dialog does, and returns it shortly after it has closed.
 */
export function runWhenWindowFocused(task: () => void) {
  if (hasFocus) task();
  else pendingTasks.push(task);
}
