export const pressOnSpaceKey = (press?: () => void) => ({
  onKeyDown(event: KeyboardEvent) {
    if (event.key !== ' ') return;
    event.preventDefault();
    press?.();
  },
});
