import { expect, test, vi } from 'vitest';

const phone = vi.hoisted(() => ({ __iOS__: false, heard: new Map<string, (state?: string) => void>() }));
vi.mock('./flags', () => phone);
vi.mock('react-native', () => ({
  AppState: { addEventListener: (event: string, listener: () => void) => phone.heard.set(event, listener) },
}));

test.each([
  ['Android', ['blur'], ['focus']],
  ['iOS', ['change', 'inactive'], ['change', 'active']],
] as const)('a field waits until a question of the system has gone: %s', async (system, question, answer) => {
  vi.resetModules();
  phone.__iOS__ = system === 'iOS';
  const { whenFocused } = await vi.importActual<typeof import('./windowFocus')>('./windowFocus.ts');
  const tell = ([event, state]: readonly [string, string?]) => phone.heard.get(event)?.(state);
  const focus = vi.fn();
  whenFocused(focus);
  expect(focus).toHaveBeenCalledTimes(1);
  tell(question);
  whenFocused(focus);
  expect(focus).toHaveBeenCalledTimes(1);
  tell(answer);
  tell(answer);
  expect(focus).toHaveBeenCalledTimes(2);
});
