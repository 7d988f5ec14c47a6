import type { TextInputChangeEvent } from 'react-native';

/** Only browsers need this: phones keep the caret in place when the app reformats the typed text. */
export const preserveCaretPosition: (event: TextInputChangeEvent) => void = () => undefined;
