import type { TextFieldProps } from '@/components/inputs/TextField';

/** Undefined selects the default input. In a browser, the bottom sheet's own input fails when it loses the focus. */
export const renderSheetInput: TextFieldProps['render'] = undefined;
