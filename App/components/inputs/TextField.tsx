import { useTheme } from '@react-navigation/native';
import { type ReactNode, type Ref, useState } from 'react';
import { type StyleProp, TextInput, type TextInputProps, type TextStyle, View } from 'react-native';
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
  render?: (props: TextInputProps & { ref?: Ref<TextInput> }) => ReactNode;
};

type Props = TextFieldProps & {
  ref?: Ref<TextInput>;
  wrong: boolean;
  required: boolean;
  labelStyle?: StyleProp<TextStyle>;
};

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
  ...input
}: Props) {
  const { colors } = useTheme();
  const styles = useStyle();
  const [focused, setFocused] = useState(false);

  const lit = activeUnderlineColor ?? colors.primary;
  const stateColor = wrong ? colors.errorBox : focused ? lit : undefined;
  const floats = focused || !!input.value;
  const spoken = { 'aria-label': label, 'aria-invalid': wrong, 'aria-required': required };
  return (
    <View style={styles.field}>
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
      {!!right && <View style={[styles.right, !!label && styles.underLabel]}>{right}</View>}
      <View
        style={[
          styles.underline,
          { backgroundColor: stateColor ?? underlineColor ?? colors.mainFontColor, height: focused ? 2 : 1 },
        ]}
      />
      {!!label && (
        <FloatingLabel
          text={label}
          floats={floats}
          required={required}
          disabled={disabled}
          color={disabled ? colors.lightFontColor : (stateColor ?? colors.mainFontColor)}
          style={labelStyle}
        />
      )}
    </View>
  );
}

const useStyle = themedStyles(() => ({
  field: { flex: 1, flexDirection: 'row', alignItems: 'stretch', minHeight: 50 },
  input: { flex: 1, minWidth: 0, paddingBottom: 4 },
  underLabel: { paddingTop: 18 },
  // Padding would scroll with the text, which then runs through the label.
  scrollsUnderLabel: { marginTop: 18, marginBottom: 4, paddingVertical: 0, textAlignVertical: 'top' },
  right: { justifyContent: 'center', paddingBottom: 4 },
  underline: { position: 'absolute', start: 0, end: 0, bottom: 0 },
}));
