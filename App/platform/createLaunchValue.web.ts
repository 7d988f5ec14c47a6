/**
 * Simulates data that launches the app, such as a link: a test stores it with `leave`, and after the next page load
 * `value` returns it once.
 */
export function createLaunchValue<Value>(name: string) {
  const key = `zellora:start:${name}`;
  const storedValue = localStorage.getItem(key);
  localStorage.removeItem(key);
  const value: Value | undefined = storedValue === null ? undefined : JSON.parse(storedValue);
  return { value, leave: (nextValue: Value) => localStorage.setItem(key, JSON.stringify(nextValue)) };
}
