export { ErrorRow } from './ErrorRow';
export { TextDefault, type TextDefaultProps } from './TextDefault';
