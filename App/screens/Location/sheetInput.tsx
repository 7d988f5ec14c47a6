import { BottomSheetTextInput } from '@gorhom/bottom-sheet';
import type { TextFieldProps } from '@/components/inputs/TextField';

/** This input makes the sheet move above the keyboard. */
export const drawSheetInput: TextFieldProps['render'] = ({ ref: _, ...props }) => <BottomSheetTextInput {...props} />;
