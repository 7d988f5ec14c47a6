import { BottomSheetTextInput } from '@gorhom/bottom-sheet';
import type { TextFieldProps } from '@/components/inputs/TextField';

/** This input makes the sheet move above the keyboard. */
export const renderSheetInput: TextFieldProps['render'] = ({ ref: _, ...props }) => <BottomSheetTextInput {...props} />;
