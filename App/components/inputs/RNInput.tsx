import { useTheme } from '@react-navigation/native';
import { type ComponentRef, memo, type ReactNode, type Ref } from 'react';
import { type StyleProp, TextInput, type TextInputProps, View, type ViewStyle } from 'react-native';
import type { IconProps } from '@/components/icons/VectorIcon';
import { isRTL } from '@/platform/flags';
import { getFieldNameProps } from '@/platform/screenReader';
import { FieldErrorText } from './FieldErrorText';
import { InputAffix } from './InputAffix';
import { InputIconView } from './InputIconView';
import { preserveCaretPosition } from './preserveCaretPosition';
import { useStyle } from './useStyle';
import { webInputStyle } from './webInputStyle';

export type RNInputProps = {
  ref?: Ref<ComponentRef<typeof TextInput>>;
  RNInputProps?: TextInputProps;
  iconProps?: IconProps;
  iconContainerProps?: StyleProp<ViewStyle>;
  mainContainerProps?: StyleProp<ViewStyle>;
  selectedText?: string;
  error?: string;
  helperStyle?: StyleProp<ViewStyle>;
  renderRightAccessory?: () => ReactNode;
};

/** Text input without a label, for searches and short values. */
export const RNInput = memo(function RNInput(props: RNInputProps) {
  const { RNInputProps: inputProps = {}, iconProps, selectedText, error } = props;
  // Phone numbers are read from left to right, so in the Arabic app, the country code is after the input.
  const codeAfterInput = isRTL && !!iconProps && !!selectedText && <InputAffix isSuffix>{selectedText}</InputAffix>;
  const { colors } = useTheme();
  const styles = useStyle();
  return (
    <>
      <View style={[styles.inputRow, props.mainContainerProps]}>
        {iconProps && (
          <InputIconView
            iconProps={iconProps}
            iconContainerProps={props.iconContainerProps}
            selectedText={isRTL ? undefined : selectedText}
          />
        )}
        <TextInput
          {...getFieldNameProps(inputProps.placeholder, inputProps.value)}
          {...inputProps}
          ref={props.ref}
          onChange={(event) => {
            preserveCaretPosition(event);
            inputProps.onChange?.(event);
          }}
          placeholderTextColor={colors.lightFontColor}
          style={[
            styles.inputStyle,
            styles.inputFamily,
            webInputStyle,
            isRTL && inputProps.keyboardType === 'phone-pad' && styles.phoneNumber,
            !!codeAfterInput && styles.afterCode,
            inputProps.style,
          ]}
        />
        {codeAfterInput}
        {props.renderRightAccessory?.()}
      </View>
      {!!error && <FieldErrorText text={error} style={[props.helperStyle, iconProps && styles.errorMargin]} />}
    </>
  );
});
