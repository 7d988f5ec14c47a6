export { InputIconView } from './InputIconView';
export { PaperFormInput } from './PaperFormInput';
export { PaperInput, type PaperInputProps } from './PaperInput';
export { PasswordInput } from './PasswordInput';
export { RNFormInput } from './RNFormInput';
export { RNInput, type RNInputProps } from './RNInput';
