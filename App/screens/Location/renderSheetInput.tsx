import { BottomSheetTextInput } from '@gorhom/bottom-sheet';
import type { TextFieldProps } from '@/components/inputs/TextField';

/** Renders a text input that makes the bottom sheet move above the keyboard. */
export const renderSheetInput: TextFieldProps['render'] = ({ ref: _, ...props }) => <BottomSheetTextInput {...props} />;
