/**
 * Props of a text input for phone numbers. `returnKeyType` adds a "Done" key, which the iOS phone keyboard doesn't have
 * by default.
 */
export const phoneInputProps = {
  keyboardType: 'phone-pad',
  inputMode: 'tel',
  returnKeyType: 'done',
  textContentType: 'telephoneNumber',
  autoComplete: 'tel',
  placeholder: '+974XXXXXXXX',
} as const;
