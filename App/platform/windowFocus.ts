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
 * Runs `task` as soon as the app's window has the focus, because the keyboard only opens in a focused window. System
 * dialogs, and on Android all dialogs, return the focus to the window shortly after they have closed.
 */
export function runWhenWindowFocused(task: () => void) {
  if (hasFocus) task();
  else pendingTasks.push(task);
}
