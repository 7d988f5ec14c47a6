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
 * Runs `task`, such as focusing a text field, as soon as the app's window has the focus. The window only gets the focus
 * back a moment after a dialog has closed, and the keyboard can't open earlier.
 */
export function runWhenWindowFocused(task: () => void) {
  if (hasFocus) task();
  else pendingTasks.push(task);
}
