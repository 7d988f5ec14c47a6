/** A browser puts the caret at the end once the app regroups what was typed; this brings it back to where it was. */
export function keepCaret({ target }: { target: unknown }) {
  if (!(target instanceof HTMLInputElement) || target.selectionEnd === null) return;
  const { value } = target;
  const fromEnd = value.length - target.selectionEnd;
  queueMicrotask(() => {
    if (target.value === value) return;
    const at = Math.max(0, target.value.length - fromEnd);
    target.setSelectionRange(at, at);
  });
}
