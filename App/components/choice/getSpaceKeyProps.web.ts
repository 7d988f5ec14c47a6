/** React Native Web lets the space key press buttons, but not checkboxes, radio buttons and switches. */
export const getSpaceKeyProps = (press?: () => void) => ({
  onKeyDown(event: KeyboardEvent) {
    if (event.key !== ' ') return;
    event.preventDefault();
    press?.();
  },
});
