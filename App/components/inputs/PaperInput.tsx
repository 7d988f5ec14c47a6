import { useTheme } from '@react-navigation/native';
import { memo } from 'react';
import { View } from 'react-native';
import { useSoftInputKeyboard } from '@/components/hooks/useSoftInputKeyboard';
import { TextDefault } from '@/components/typography/TextDefault';
import { isRTL } from '@/platform/flags';
import { Alignment } from '@/theme/alignment';
import { ErrorLine } from './ErrorLine';
import { FixedText } from './FixedText';
import { InputIconView } from './InputIconView';
import { type PaperInputProps, settingsOf } from './inputSettings';
import { TextField } from './TextField';
import { useStyle } from './useStyle';

/** The labelled field of every form. */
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
    ...input
  } = settingsOf(props);
  const { multiline = false, disabled = false } = input;
  const { colors } = useTheme();
  const styles = useStyle();
  const keyboard = useSoftInputKeyboard(scrollRef, scrollYRef);
  // Read from the right, a number's code stands behind it.
  const code = isRTL && !!iconProps && !!selectedText && <FixedText behind>{selectedText}</FixedText>;
  const counter = `${input.value?.length ?? 0} / ${characterCount} ${characterCountHelper}`.trim();
  return (
    <View style={[Alignment.MTsmall, mainContainerProps]}>
      <View
        style={[styles.paperInputRow, multiline && styles.multiLineStyle]}
        onLayout={keyboard.inputOnLayoutView(multiline)}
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
          {...input}
          ref={ref}
          wrong={!!error}
          required={hasAsterisk}
          labelStyle={labelStyle}
          right={
            characterCount ? (
              <TextDefault small style={Alignment.MLxSmall}>
                {counter}
              </TextDefault>
            ) : (
              (input.right ?? code)
            )
          }
          onFocus={(event) => {
            keyboard.onFocus();
            input.onFocus?.(event);
          }}
          onBlur={(event) => {
            keyboard.onBlur();
            input.onBlur?.(event);
          }}
          style={[
            styles.paperInputStyle,
            styles.inputFamily,
            disabled && styles.disabledText,
            multiline && styles.multiLineText,
            isRTL && input.keyboardType === 'phone-pad' && styles.phoneNumber,
            !!code && styles.afterCode,
            multiline && !(disabled && !error) ? styles.bgColor : styles.bgTrans,
            input.style,
          ]}
        />
      </View>
      {!!error && !hideErrorText && <ErrorLine text={error} style={[helperStyle, iconProps && styles.errorMargin]} />}
    </View>
  );
});
