/** What a test sets for the next start of the app, such as the link that starts it. */
export function atNextStart<Value>(name: string) {
  const key = `zellora:start:${name}`;
  const kept = localStorage.getItem(key);
  localStorage.removeItem(key);
  const value: Value | undefined = kept === null ? undefined : JSON.parse(kept);
  return { value, leave: (next: Value) => localStorage.setItem(key, JSON.stringify(next)) };
}
