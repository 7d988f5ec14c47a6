/** Props of a text input for phone numbers. Without a `returnKeyType`, the iOS phone keyboard has no "Done" key. */
export const phoneInputProps = {
  keyboardType: 'phone-pad',
  inputMode: 'tel',
  returnKeyType: 'done',
  textContentType: 'telephoneNumber',
  autoComplete: 'tel',
  placeholder: '+974XXXXXXXX',
} as const;
