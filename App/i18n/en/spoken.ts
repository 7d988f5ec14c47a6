/** What a screen reader says for controls that show no text. */
export const spoken = {
  add: 'Add',
  back: 'Back',
  changeLayout: 'Change layout',
  clear: 'Clear',
  close: 'Close',
  favourite: 'Favorite',
  showPassword: 'Show password',
  hidePassword: 'Hide password',
  loading: 'Loading',
  moreOptions: 'More options',
  moveDown: 'Move down',
  moveUp: 'Move up',
  picture: 'Picture',
  share: 'Share',
  step: 'Step {{step}} of {{total}}',
} as const;
