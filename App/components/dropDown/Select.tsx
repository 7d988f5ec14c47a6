import { type ComponentRef, type ReactNode, useCallback, useRef, useState } from 'react';
import { Image, ScrollView, type StyleProp, type TextProps, type View, type ViewStyle } from 'react-native';
import { CheckablePressable } from '@/components/choice/CheckablePressable';
import { Popover } from '@/components/overlay/Popover';
import { Pressable } from '@/components/Pressable';
import { TextDefault } from '@/components/typography/TextDefault';
import { Alignment } from '@/theme/alignment';
import { COLORS } from '@/theme/colors';
import { createStyleHook } from '@/theme/createStyleHook';
import { Fonts } from '@/theme/fonts';
import { Metrics } from '@/theme/metrics';

export type DropDownOption = { label: string; value: string };

export type SelectProps = {
  options: readonly DropDownOption[];
  /** The initially selected option. Later changes of this prop have no effect. */
  selectedOption?: DropDownOption;
  /** Shown while nothing is selected. Screen readers read it before the selected option. */
  placeholder: string;
  onOpen?: () => void;
  onSelect?: (option: DropDownOption) => void;
  header?: ReactNode;
  fieldStyle?: StyleProp<ViewStyle>;
  panelStyle?: StyleProp<ViewStyle>;
  optionStyle?: StyleProp<ViewStyle>;
  optionTextProps?: TextProps;
};

/** A field that opens a popover with a list of options, of which one can be selected. */
export function Select(props: SelectProps) {
  const { options, placeholder, onOpen, onSelect, header, fieldStyle, panelStyle, optionStyle } = props;
  const styles = useStyle();
  const field = useRef<ComponentRef<typeof View>>(null);
  const [selected, setSelected] = useState(props.selectedOption);
  const [isOpen, setOpen] = useState(false);
  const close = useCallback(() => setOpen(false), []);
  const fieldText = selected?.label || placeholder;
  return (
    <>
      <Pressable
        ref={field}
        role="button"
        aria-label={fieldText === placeholder ? fieldText : `${placeholder}: ${fieldText}`}
        aria-expanded={isOpen}
        hitSlop={8}
        onPress={() => {
          setOpen(true);
          onOpen?.();
        }}
        style={[styles.field, fieldStyle]}
      >
        <TextDefault medium small upperCase numberOfLines={1} maxFontSizeMultiplier={1.3} style={styles.fieldText}>
          {fieldText}
        </TextDefault>
        <Image source={require('@/Images/dropDownArrow.png')} style={styles.arrow} />
      </Pressable>
      {isOpen && (
        <Popover
          anchor={field}
          onClose={close}
          gap={10}
          role="radiogroup"
          label={placeholder}
          style={[styles.panel, panelStyle]}
        >
          {header}
          <ScrollView
            bounces={false}
            showsVerticalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={Alignment.PVmedium}
          >
            {options.map((option) => {
              const isSelected = option.value === selected?.value;
              const selectOption = () => {
                setSelected(option);
                close();
                onSelect?.(option);
              };
              return (
                <CheckablePressable
                  key={option.value}
                  role="radio"
                  checked={isSelected}
                  onPress={isSelected ? undefined : selectOption}
                  style={[styles.option, optionStyle]}
                >
                  <TextDefault link {...props.optionTextProps} style={isSelected && styles.selectedOption}>
                    {option.label}
                  </TextDefault>
                </CheckablePressable>
              );
            })}
          </ScrollView>
        </Popover>
      )}
    </>
  );
}

const useStyle = createStyleHook(({ colors, dark }) => ({
  field: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%', ...Alignment.PHxSmall },
  fieldText: { flexShrink: 1, fontSize: Fonts.size.small, ...Alignment.PRsmall },
  arrow: { width: 15, height: 15, tintColor: colors.mainFontColor },
  panel: {
    minWidth: 160,
    maxHeight: Metrics.screenHeight * 0.4,
    borderRadius: 13,
    backgroundColor: colors.cardContainer,
    boxShadow: `0px 1px 3px ${dark ? COLORS.whiteO3 : COLORS.blackO3}`,
    ...Alignment.PTsmall,
  },
  option: { minHeight: 30, justifyContent: 'center', ...Alignment.PHmedium, ...Alignment.PVxSmall },
  selectedOption: { color: colors.primary },
}));
