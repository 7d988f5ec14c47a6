import { useTheme } from '@react-navigation/native';
import { type ComponentRef, type ReactNode, type Ref, useState } from 'react';
import { type StyleProp, TextInput, type TextInputProps, type TextStyle, View } from 'react-native';
import { t } from '@/i18n/translate';
import { getFieldNameProps } from '@/platform/screenReader';
import { createStyleHook } from '@/theme/createStyleHook';
import { scaleByFontScale } from '@/theme/scaleByFontScale';
import { parseArabic } from '@/utils/ValueHelpers';
import { FloatingLabel } from './FloatingLabel';
import { preserveCaretPosition } from './preserveCaretPosition';
import { webInputStyle } from './webInputStyle';

export type TextFieldProps = TextInputProps & {
  label?: string;
  disabled?: boolean;
  /** Content after the text, such as a unit, a counter or an icon button. */
  right?: ReactNode;
  underlineColor?: string;
  activeUnderlineColor?: string;
  /** Renders a custom input instead of `TextInput`, for example one that works inside a bottom sheet. */
  render?: (props: TextInputProps & { ref?: Ref<ComponentRef<typeof TextInput>> }) => ReactNode;
};

type Props = TextFieldProps & {
  ref?: Ref<ComponentRef<typeof TextInput>>;
  isInvalid: boolean;
  required: boolean;
  labelStyle?: StyleProp<TextStyle>;
};

/** Invisible marks that come with copied numbers and addresses, above all in Arabic. */
const INVISIBLE_MARKS = /[\u061c\u200b\u200e\u200f\u202a-\u202e\u2066-\u2069\ufeff]/g;
/** Separators that pasted or autofilled phone numbers may contain, among them several kinds of dashes. */
const PHONE_NUMBER_SEPARATORS = /[\s().\u2010-\u2013-]/g;
/**
 * The start of an international number: "+", or "00" as many people write it. If the field already contains "+974", a
 * pasted number comes after that. Fewer digits are the rest of a local number, such as "+974 5500 1234" without its 55
 * while the user replaces that.
 */
const INTERNATIONAL_PREFIX = /^\+?(?:974)?(?:00|\+)(?=[1-9]\d{7})/;
/** The same if the pasted number has the country code without "+" or "00". */
const REPEATED_COUNTRY_CODE = /^\+974(?=974\d{8}$)/;

/**
 * Cleans a typed or pasted text, unless it is prose: there, the marks keep Arabic and English words in order. Passwords
 * also stay as they are.
 */
function cleanInput(text: string, { keyboardType, inputMode, autoCapitalize, secureTextEntry }: TextInputProps) {
  // False while the password is shown.
  const isPassword = secureTextEntry !== undefined;
  if (isPassword || (!keyboardType && !autoCapitalize)) return text;
  const visibleText = text.replace(INVISIBLE_MARKS, '');
  if (inputMode !== 'tel') return visibleText;
  return parseArabic(visibleText)
    .replace(PHONE_NUMBER_SEPARATORS, '')
    .replace(INTERNATIONAL_PREFIX, '+')
    .replace(REPEATED_COUNTRY_CODE, '+');
}

const renderTextInput: NonNullable<TextFieldProps['render']> = (props) => <TextInput {...props} />;

export function TextField({
  label,
  disabled,
  right,
  underlineColor,
  activeUnderlineColor,
  render = renderTextInput,
  isInvalid,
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
  const isFloating = focused || !!input.value;
  // Hides the placeholder while the label is in the same position.
  const shownPlaceholder = label && !isFloating ? undefined : placeholder;
  const shownText = input.secureTextEntry ? undefined : input.value || shownPlaceholder;
  const ariaProps = {
    // Phones ignore `aria-required`.
    ...getFieldNameProps(label, shownText, required ? t('formOptionList:requiredField') : undefined),
    'aria-invalid': isInvalid,
    'aria-required': required,
  };
  return (
    <View style={styles.field}>
      <View style={styles.line}>
        {render({
          ...ariaProps,
          ...input,
          editable: editable !== false && !disabled,
          placeholder: shownPlaceholder,
          onChange: (event) => {
            preserveCaretPosition(event);
            onChange?.(event);
          },
          onChangeText: (text) => onChangeText?.(cleanInput(text, input)),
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
            webInputStyle,
            style,
          ],
        })}
        {!!label && (
          <FloatingLabel
            text={label}
            isFloating={isFloating}
            required={required}
            disabled={disabled}
            color={isInvalid ? colors.errorBox : disabled ? colors.lightFontColor : colors.mainFontColor}
            style={labelStyle}
          />
        )}
      </View>
      {!!right && <View style={[styles.right, !!label && styles.underLabel]}>{right}</View>}
      <View
        style={[
          styles.underline,
          { backgroundColor: isInvalid ? colors.errorBox : lineColor, height: focused ? 2 : 1 },
        ]}
      />
    </View>
  );
}

const useStyle = createStyleHook(() => ({
  field: { flex: 1, flexDirection: 'row', alignItems: 'stretch', minHeight: scaleByFontScale(50) },
  // Limits the width of the label, so that it can't overlap the `right` content.
  line: { flex: 1, flexDirection: 'row', alignItems: 'stretch', minWidth: 0 },
  input: { flex: 1, minWidth: 0, paddingBottom: 4 },
  underLabel: { paddingTop: scaleByFontScale(18) },
  // Uses a margin instead of padding: padding scrolls with the text, so the text would overlap the label.
  scrollsUnderLabel: { marginTop: scaleByFontScale(18), marginBottom: 4, paddingVertical: 0, textAlignVertical: 'top' },
  right: { justifyContent: 'center', paddingBottom: 4 },
  underline: { position: 'absolute', start: 0, end: 0, bottom: 0 },
}));
