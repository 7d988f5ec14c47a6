import type { TextFieldProps } from '@/components/inputs/TextField';

/**
 * Undefined, so that the default input is used. In a browser, the bottom sheet's own input fails when it loses the
 * focus.
 */
export const renderSheetInput: TextFieldProps['render'] = undefined;
