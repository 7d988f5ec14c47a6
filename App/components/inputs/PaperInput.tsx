import { useTheme } from '@react-navigation/native';
import { memo, type Ref, type RefObject } from 'react';
import { type ScrollView, type StyleProp, type TextInput, type TextStyle, View, type ViewStyle } from 'react-native';
import { useSoftInputKeyboard } from '@/components/hooks/useSoftInputKeyboard';
import type { IconProps } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import { isRTL } from '@/platform/flags';
import { Alignment } from '@/theme/alignment';
import { ErrorLine } from './ErrorLine';
import { FixedText } from './FixedText';
import { InputIconView } from './InputIconView';
import { TextField, type TextFieldProps } from './TextField';
import { useStyle } from './useStyle';

export type PaperInputProps = {
  ref?: Ref<TextInput>;
  /** A maximum length that is given without a value lifts the cap of 100 characters. */
  paperInputProps?: TextFieldProps;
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
  scrollRef?: RefObject<Pick<ScrollView, 'scrollTo'> | null>;
  scrollYRef?: RefObject<number>;
};

/** The labelled field of every form. */
export const PaperInput = memo(function PaperInput(props: PaperInputProps) {
  const { paperInputProps = {}, iconProps, selectedText, error = '', characterCount = 0 } = props;
  const { nextField, onSubmitAction } = props;
  const { multiline = false, disabled = false } = paperInputProps;
  const { colors } = useTheme();
  const styles = useStyle();
  const keyboard = useSoftInputKeyboard(props.scrollRef, props.scrollYRef);
  // Read from the right, a number's code stands behind it.
  const code = isRTL && !!iconProps && !!selectedText && <FixedText behind>{selectedText}</FixedText>;
  const counter =
    `${paperInputProps.value?.length ?? 0} / ${characterCount} ${props.characterCountHelper ?? ''}`.trim();
  return (
    <View style={[Alignment.MTsmall, props.mainContainerProps]}>
      <View
        style={[styles.paperInputRow, multiline && styles.multiLineStyle]}
        onLayout={keyboard.inputOnLayoutView(multiline)}
      >
        {iconProps && (
          <InputIconView
            iconProps={iconProps}
            selectedText={isRTL ? undefined : selectedText}
            iconContainerProps={[styles.paperIconBox, props.iconContainerProps]}
          />
        )}
        <TextField
          maxLength={100}
          placeholderTextColor={colors.lightFontColor}
          onSubmitEditing={onSubmitAction && (() => (nextField ? onSubmitAction(nextField) : onSubmitAction()))}
          {...paperInputProps}
          ref={props.ref}
          wrong={!!error}
          required={props.hasAsterisk ?? false}
          labelStyle={props.labelStyle}
          right={
            characterCount ? (
              <TextDefault small style={Alignment.MLxSmall}>
                {counter}
              </TextDefault>
            ) : (
              (paperInputProps.right ?? code)
            )
          }
          onFocus={(event) => {
            keyboard.onFocus();
            paperInputProps.onFocus?.(event);
          }}
          onBlur={(event) => {
            keyboard.onBlur();
            paperInputProps.onBlur?.(event);
          }}
          style={[
            styles.paperInputStyle,
            styles.inputFamily,
            disabled && styles.disabledText,
            multiline && styles.multiLineText,
            isRTL && paperInputProps.keyboardType === 'phone-pad' && styles.phoneNumber,
            !!code && styles.afterCode,
            multiline && !(disabled && !error) ? styles.bgColor : styles.bgTrans,
            paperInputProps.style,
          ]}
        />
      </View>
      {!!error && !props.hideErrorText && (
        <ErrorLine text={error} style={[props.helperStyle, iconProps && styles.errorMargin]} />
      )}
    </View>
  );
});
