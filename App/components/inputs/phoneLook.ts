/** The look of a field for a phone number. An iPhone's keyboard for it has a key to go on with only when one is named. */
export const phoneLook = {
  keyboardType: 'phone-pad',
  inputMode: 'tel',
  returnKeyType: 'done',
  textContentType: 'telephoneNumber',
  autoComplete: 'tel',
  placeholder: '+974XXXXXXXX',
} as const;
