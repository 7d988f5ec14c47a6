/**
 * For browser tests: simulates data that the app is launched with, such as a link.
 * `saveForNextLaunch` stores the data, and after the next page load `value` contains it once.
 */
export function createLaunchValue<Value>(name: string) {
  const key = `zellora:start:${name}`;
  const storedValue = localStorage.getItem(key);
  localStorage.removeItem(key);
  const value: Value | undefined = storedValue === null ? undefined : JSON.parse(storedValue);
  return { value, saveForNextLaunch: (nextValue: Value) => localStorage.setItem(key, JSON.stringify(nextValue)) };
}
