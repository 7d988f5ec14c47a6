import { BottomSheetTextInput } from '@gorhom/bottom-sheet';
import type { TextFieldProps } from '@/components/inputs/TextField';

/** The sheet keeps these above the keyboard. */
export const drawSheetInput: TextFieldProps['render'] = ({ ref: _, ...props }) => <BottomSheetTextInput {...props} />;
