import { useTheme } from '@react-navigation/native';
import { type ComponentRef, type ReactNode, type Ref, useState } from 'react';
import { type StyleProp, TextInput, type TextInputProps, type TextStyle, View } from 'react-native';
import { forText } from '@/theme/forText';
import { themedStyles } from '@/theme/themedStyles';
import { FloatingLabel } from './FloatingLabel';
import { keepCaret } from './keepCaret';
import { platformStyle } from './platformStyle';

export type TextFieldProps = TextInputProps & {
  label?: string;
  disabled?: boolean;
  /** Stands at the end of the line: a unit, a counter, an icon button. */
  right?: ReactNode;
  underlineColor?: string;
  activeUnderlineColor?: string;
  /** Replaces the native input, for instance with one that a bottom sheet can move. */
  render?: (props: TextInputProps & { ref?: Ref<ComponentRef<typeof TextInput>> }) => ReactNode;
};

type Props = TextFieldProps & {
  ref?: Ref<ComponentRef<typeof TextInput>>;
  wrong: boolean;
  required: boolean;
  labelStyle?: StyleProp<TextStyle>;
};

/** Contacts and other apps write these within a phone number, some of them unseen. */
const WITHIN_NUMBER = /[\s()\u200e\u200f\u202a-\u202e-]/g;

const drawInput: NonNullable<TextFieldProps['render']> = (props) => <TextInput {...props} />;

/** A flat text field with a floating label and an underline. */
export function TextField({
  label,
  disabled,
  right,
  underlineColor,
  activeUnderlineColor,
  render = drawInput,
  wrong,
  required,
  labelStyle,
  style,
  placeholder,
  editable,
  onFocus,
  onBlur,
  onChange,
  onChangeText,
  ...input
}: Props) {
  const { colors } = useTheme();
  const styles = useStyle();
  const [focused, setFocused] = useState(false);

  const lineColor = focused ? (activeUnderlineColor ?? colors.primary) : (underlineColor ?? colors.mainFontColor);
  const floats = focused || !!input.value;
  const spoken = { 'aria-label': label, 'aria-invalid': wrong, 'aria-required': required };
  return (
    <View style={styles.field}>
      <View style={styles.line}>
        {render({
          ...spoken,
          ...input,
          editable: editable !== false && !disabled,
          // A label on the line and a hint would cover each other.
          placeholder: label && !floats ? undefined : placeholder,
          onChange: (event) => {
            keepCaret(event);
            onChange?.(event);
          },
          onChangeText: (text) => onChangeText?.(input.inputMode === 'tel' ? text.replace(WITHIN_NUMBER, '') : text),
          onFocus: (event) => {
            setFocused(true);
            onFocus?.(event);
          },
          onBlur: (event) => {
            setFocused(false);
            onBlur?.(event);
          },
          style: [
            styles.input,
            label && (input.multiline ? styles.scrollsUnderLabel : styles.underLabel),
            platformStyle,
            style,
          ],
        })}
        {!!label && (
          <FloatingLabel
            text={label}
            floats={floats}
            required={required}
            disabled={disabled}
            color={wrong ? colors.errorBox : disabled ? colors.lightFontColor : colors.mainFontColor}
            style={labelStyle}
          />
        )}
      </View>
      {!!right && <View style={[styles.right, !!label && styles.underLabel]}>{right}</View>}
      <View
        style={[styles.underline, { backgroundColor: wrong ? colors.errorBox : lineColor, height: focused ? 2 : 1 }]}
      />
    </View>
  );
}

const useStyle = themedStyles(() => ({
  field: { flex: 1, flexDirection: 'row', alignItems: 'stretch', minHeight: forText(50) },
  // The label keeps off what stands at the end.
  line: { flex: 1, flexDirection: 'row', alignItems: 'stretch', minWidth: 0 },
  input: { flex: 1, minWidth: 0, paddingBottom: 4 },
  underLabel: { paddingTop: forText(18) },
  // Padding would scroll with the text, which then runs through the label.
  scrollsUnderLabel: { marginTop: forText(18), marginBottom: 4, paddingVertical: 0, textAlignVertical: 'top' },
  right: { justifyContent: 'center', paddingBottom: 4 },
  underline: { position: 'absolute', start: 0, end: 0, bottom: 0 },
}));
