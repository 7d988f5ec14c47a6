import { expect, test, vi } from 'vitest';
import type * as WindowFocus from './windowFocus';

const phone = vi.hoisted(() => ({ __iOS__: false, heard: new Map<string, (state?: string) => void>() }));
vi.mock('./flags', () => phone);
vi.mock('react-native', () => ({
  AppState: { addEventListener: (event: string, listener: () => void) => phone.heard.set(event, listener) },
}));

test.each([
  ['Android', ['blur'], ['focus']],
  ['iOS', ['change', 'inactive'], ['change', 'active']],
] as const)('a task waits until a system dialog is closed: %s', async (system, dialogOpens, dialogCloses) => {
  vi.resetModules();
  phone.__iOS__ = system === 'iOS';
  const windowFocus = await vi.importActual<typeof WindowFocus>('./windowFocus.ts');
  const emit = ([event, state]: readonly [string, string?]) => phone.heard.get(event)?.(state);
  const task = vi.fn();
  windowFocus.runWhenWindowFocused(task);
  expect(task).toHaveBeenCalledTimes(1);
  emit(dialogOpens);
  windowFocus.runWhenWindowFocused(task);
  expect(task).toHaveBeenCalledTimes(1);
  emit(dialogCloses);
  emit(dialogCloses);
  expect(task).toHaveBeenCalledTimes(2);
});
