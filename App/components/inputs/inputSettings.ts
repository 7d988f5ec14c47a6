import type { ComponentRef, Ref, RefObject } from 'react';
import type { ScrollView, StyleProp, TextInput, TextStyle, ViewStyle } from 'react-native';
import type { IconProps } from '@/components/icons/VectorIcon';
import type { TextFieldProps } from './TextField';

/** All that can be said of a labelled field. A `maxLength` without a value lifts the cap of 100 characters. */
export type InputSettings = TextFieldProps & {
  ref?: Ref<ComponentRef<typeof TextInput>>;
  iconProps?: IconProps;
  iconContainerProps?: StyleProp<ViewStyle>;
  mainContainerProps?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  helperStyle?: StyleProp<ViewStyle>;
  hasAsterisk?: boolean;
  error?: string;
  /** For callers that write the error elsewhere. */
  hideErrorText?: boolean;
  /** Counts what is typed against this number, in the place of the right adornment. */
  characterCount?: number;
  characterCountHelper?: string;
  selectedText?: string;
  /** The field that the return key goes on to. */
  nextField?: string;
  onSubmitAction?: (field?: string) => void;
  scrollRef?: RefObject<Pick<ComponentRef<typeof ScrollView>, 'scrollTo'> | null>;
  scrollYRef?: RefObject<number>;
};

export type PaperInputProps = InputSettings & { paperInputProps?: TextFieldProps };
export type InputFieldProps = PaperInputProps & { inputField?: PaperInputProps };

/** Screens write the settings side by side. Grouped as `inputField` and `paperInputProps` they mean the same. */
export const settingsOf = ({ inputField, paperInputProps, ...settings }: InputFieldProps): InputSettings => ({
  ...(inputField && settingsOf(inputField)),
  ...paperInputProps,
  ...settings,
});
