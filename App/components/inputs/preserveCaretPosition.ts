import type { TextInputChangeEvent } from 'react-native';

/** Does nothing on phones. In browsers, it keeps the caret in place when the app reformats the typed text. */
export const preserveCaretPosition: (event: TextInputChangeEvent) => void = () => undefined;
