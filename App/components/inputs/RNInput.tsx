import { useTheme } from '@react-navigation/native';
import { type ComponentRef, memo, type ReactNode, type Ref } from 'react';
import { type StyleProp, TextInput, type TextInputProps, View, type ViewStyle } from 'react-native';
import type { IconProps } from '@/components/icons/VectorIcon';
import { isRTL } from '@/platform/flags';
import { ErrorLine } from './ErrorLine';
import { FixedText } from './FixedText';
import { InputIconView } from './InputIconView';
import { keepCaret } from './keepCaret';
import { platformStyle } from './platformStyle';
import { useStyle } from './useStyle';

export type RNInputProps = {
  ref?: Ref<ComponentRef<typeof TextInput>>;
  RNInputProps?: TextInputProps;
  iconProps?: IconProps;
  iconContainerProps?: StyleProp<ViewStyle>;
  mainContainerProps?: StyleProp<ViewStyle>;
  selectedText?: string;
  error?: string;
  helperStyle?: StyleProp<ViewStyle>;
  /** Draws what stands after the text: a button that clears it, a unit. */
  renderRightAccessory?: () => ReactNode;
};

/** A plain input row without a label, for searches and short values. */
export const RNInput = memo(function RNInput(props: RNInputProps) {
  const { RNInputProps: input = {}, iconProps, selectedText, error } = props;
  // Read from the right, a number's code stands behind it.
  const code = isRTL && !!iconProps && !!selectedText && <FixedText behind>{selectedText}</FixedText>;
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
          aria-label={input.placeholder}
          {...input}
          ref={props.ref}
          onChange={(event) => {
            keepCaret(event);
            input.onChange?.(event);
          }}
          placeholderTextColor={colors.lightFontColor}
          style={[
            styles.inputStyle,
            styles.inputFamily,
            platformStyle,
            isRTL && input.keyboardType === 'phone-pad' && styles.phoneNumber,
            !!code && styles.afterCode,
            input.style,
          ]}
        />
        {code}
        {props.renderRightAccessory?.()}
      </View>
      {!!error && <ErrorLine text={error} style={[props.helperStyle, iconProps && styles.errorMargin]} />}
    </>
  );
});
