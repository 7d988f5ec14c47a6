/** What a screen reader says for controls that show no text. */
export const spoken = {
  close: 'Close',
  showPassword: 'Show password',
  hidePassword: 'Hide password',
} as const;
