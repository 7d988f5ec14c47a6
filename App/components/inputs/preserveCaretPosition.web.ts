/** Keeps the caret in place when the app reformats the typed text. Otherwise, browsers move it to the end. */
export function preserveCaretPosition({ target }: { target: unknown }) {
  if (!(target instanceof HTMLInputElement) || target.selectionEnd === null) return;
  const { value } = target;
  const fromEnd = value.length - target.selectionEnd;
  queueMicrotask(() => {
    if (target.value === value) return;
    const position = Math.max(0, target.value.length - fromEnd);
    target.setSelectionRange(position, position);
  });
}
