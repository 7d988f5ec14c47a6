import type { TextFieldProps } from '@/components/inputs/TextField';

/** A browser's sheet meets no keyboard, and the phones' field fails there as it is left. */
export const drawSheetInput: TextFieldProps['render'] = undefined;
