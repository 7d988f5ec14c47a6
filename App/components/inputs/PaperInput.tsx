import { useTheme } from '@react-navigation/native';
import { memo } from 'react';
import { View } from 'react-native';
import { useSoftInputKeyboard } from '@/components/hooks/useSoftInputKeyboard';
import { TextDefault } from '@/components/typography/TextDefault';
import { isRTL } from '@/platform/flags';
import { Alignment } from '@/theme/alignment';
import { FieldErrorText } from './FieldErrorText';
import { InputAffix } from './InputAffix';
import { InputIconView } from './InputIconView';
import { type PaperInputProps, toTextInputProps } from './inputProps';
import { TextField } from './TextField';
import { useStyle } from './useStyle';

/** Text input with a floating label, an icon, an error message and a character counter. */
export const PaperInput = memo(function PaperInput(props: PaperInputProps) {
  const {
    ref,
    iconProps,
    iconContainerProps,
    mainContainerProps,
    labelStyle,
    helperStyle,
    hasAsterisk = false,
    error = '',
    hideErrorText = false,
    characterCount = 0,
    characterCountHelper = '',
    selectedText,
    nextField,
    onSubmitAction,
    scrollRef,
    scrollYRef,
    ...inputProps
  } = toTextInputProps(props);
  const { multiline = false, disabled = false } = inputProps;
  const { colors } = useTheme();
  const styles = useStyle();
  const keyboardHandlers = useSoftInputKeyboard(scrollRef, scrollYRef);
  // Phone numbers are read from left to right, so in the Arabic app, the country code is after the input.
  const codeAfterInput = isRTL && !!iconProps && !!selectedText && <InputAffix isSuffix>{selectedText}</InputAffix>;
  const isOpaque = multiline && (!disabled || !!error);
  const counterText = `${inputProps.value?.length ?? 0} / ${characterCount} ${characterCountHelper}`.trim();
  return (
    <View style={[Alignment.MTsmall, mainContainerProps]}>
      <View
        style={[styles.paperInputRow, multiline && styles.multiLineStyle]}
        onLayout={(event) => {
          keyboardHandlers.inputOnLayoutView(multiline)(event);
          // Also needed while the input isn't focused: its first layout comes before the focus.
          keyboardHandlers.setInputHeight(event.nativeEvent.layout.height);
        }}
      >
        {iconProps && (
          <InputIconView
            iconProps={iconProps}
            selectedText={isRTL ? undefined : selectedText}
            iconContainerProps={[styles.paperIconBox, iconContainerProps]}
          />
        )}
        <TextField
          maxLength={100}
          placeholderTextColor={colors.lightFontColor}
          onSubmitEditing={onSubmitAction && (() => (nextField ? onSubmitAction(nextField) : onSubmitAction()))}
          {...inputProps}
          ref={ref}
          isInvalid={!!error}
          required={hasAsterisk}
          labelStyle={labelStyle}
          right={
            characterCount ? (
              <TextDefault small style={Alignment.MLxSmall}>
                {counterText}
              </TextDefault>
            ) : (
              (inputProps.right ?? codeAfterInput)
            )
          }
          onFocus={(event) => {
            keyboardHandlers.onFocus();
            inputProps.onFocus?.(event);
          }}
          onBlur={(event) => {
            keyboardHandlers.onBlur();
            inputProps.onBlur?.(event);
          }}
          style={[
            styles.paperInputStyle,
            styles.inputFamily,
            disabled && styles.disabledText,
            multiline && styles.multiLineText,
            isRTL && inputProps.keyboardType === 'phone-pad' && styles.phoneNumber,
            !!codeAfterInput && styles.afterCode,
            isOpaque ? styles.bgColor : styles.bgTrans,
            inputProps.style,
          ]}
        />
      </View>
      {!!error && !hideErrorText && (
        <FieldErrorText text={error} style={[helperStyle, iconProps && styles.errorMargin]} />
      )}
    </View>
  );
});
