import type { ComponentRef, Ref, RefObject } from 'react';
import type { ScrollView, StyleProp, TextInput, TextStyle, ViewStyle } from 'react-native';
import type { IconProps } from '@/components/icons/VectorIcon';
import type { TextFieldProps } from './TextField';

/** Props of a text input. `maxLength={undefined}` removes the default limit of 100 characters. */
export type FlatInputProps = TextFieldProps & {
  ref?: Ref<ComponentRef<typeof TextInput>>;
  iconProps?: IconProps;
  iconContainerProps?: StyleProp<ViewStyle>;
  mainContainerProps?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  helperStyle?: StyleProp<ViewStyle>;
  hasAsterisk?: boolean;
  error?: string;
  hideErrorText?: boolean;
  /** Shows a character counter with this maximum, such as "12 / 500", instead of `right`. */
  characterCount?: number;
  characterCountHelper?: string;
  /** Country code of a phone number, such as "+974". Only shown next to an icon. */
  selectedText?: string;
  /** Passed to `onSubmitAction` when the user presses the return key. */
  nextField?: string;
  onSubmitAction?: (field?: string) => void;
  scrollRef?: RefObject<Pick<ComponentRef<typeof ScrollView>, 'scrollTo'> | null>;
  scrollYRef?: RefObject<number>;
};

export type PaperInputProps = FlatInputProps & { paperInputProps?: TextFieldProps };
export type FlatOrNestedInputProps = PaperInputProps & { inputField?: PaperInputProps };

/** Merges the props inside `inputField` and `paperInputProps` with those passed directly, which take precedence. */
export const toTextInputProps = ({
  inputField,
  paperInputProps,
  ...directProps
}: FlatOrNestedInputProps): FlatInputProps => ({
  ...(inputField && toTextInputProps(inputField)),
  ...paperInputProps,
  ...directProps,
});
