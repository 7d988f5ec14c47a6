import type { TextInputChangeEvent } from 'react-native';

/** Only browsers need this function: they move the caret to the end when the app reformats the typed text. */
export const preserveCaretPosition: (event: TextInputChangeEvent) => void = () => undefined;
