import type { TextInputChangeEvent } from 'react-native';

/** Phones keep the caret in place by themselves when the app regroups what was typed. */
export const keepCaret: (event: TextInputChangeEvent) => void = () => undefined;
