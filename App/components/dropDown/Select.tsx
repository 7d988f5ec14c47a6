import { type ComponentRef, type ReactNode, useCallback, useRef, useState } from 'react';
import { Image, Pressable, ScrollView, type StyleProp, type TextProps, type View, type ViewStyle } from 'react-native';
import { Choice } from '@/components/choice/Choice';
import { Popover } from '@/components/overlay/Popover';
import { TextDefault } from '@/components/typography/TextDefault';
import { Alignment } from '@/theme/alignment';
import { COLORS } from '@/theme/colors';
import { Fonts } from '@/theme/fonts';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';

export type DropDownOption = { label: string; value: string };

export type SelectProps = {
  options: readonly DropDownOption[];
  /** What is chosen at first; from then on the control keeps the choice itself. */
  selectedOption?: DropDownOption;
  /** Shown while nothing is chosen, and said to a screen reader before the choice. */
  placeholder: string;
  onOpen?: () => void;
  onSelect?: (option: DropDownOption) => void;
  /** Heads the list. */
  header?: ReactNode;
  fieldStyle?: StyleProp<ViewStyle>;
  panelStyle?: StyleProp<ViewStyle>;
  optionStyle?: StyleProp<ViewStyle>;
  optionTextProps?: TextProps;
};

/** A field that opens the list of its choices. One of them stays chosen. */
export function Select(props: SelectProps) {
  const { options, placeholder, onOpen, onSelect, header, fieldStyle, panelStyle, optionStyle } = props;
  const styles = useStyle();
  const field = useRef<ComponentRef<typeof View>>(null);
  const [chosen, choose] = useState(props.selectedOption);
  const [open, setOpen] = useState(false);
  const close = useCallback(() => setOpen(false), []);
  const shown = chosen?.label || placeholder;
  return (
    <>
      <Pressable
        ref={field}
        role="button"
        aria-label={shown === placeholder ? shown : `${placeholder}: ${shown}`}
        aria-expanded={open}
        hitSlop={8}
        onPress={() => {
          setOpen(true);
          onOpen?.();
        }}
        style={[styles.field, fieldStyle]}
      >
        <TextDefault medium small upperCase numberOfLines={1} maxFontSizeMultiplier={1.3} style={styles.chosen}>
          {shown}
        </TextDefault>
        <Image source={require('@/Images/dropDownArrow.png')} style={styles.arrow} />
      </Pressable>
      {open && (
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
              const isChosen = option.value === chosen?.value;
              const pick = () => {
                choose(option);
                close();
                onSelect?.(option);
              };
              return (
                <Choice
                  key={option.value}
                  role="radio"
                  checked={isChosen}
                  onPress={isChosen ? undefined : pick}
                  style={[styles.option, optionStyle]}
                >
                  <TextDefault link {...props.optionTextProps} style={isChosen && styles.lit}>
                    {option.label}
                  </TextDefault>
                </Choice>
              );
            })}
          </ScrollView>
        </Popover>
      )}
    </>
  );
}

const useStyle = themedStyles(({ colors, dark }) => ({
  field: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%', ...Alignment.PHxSmall },
  chosen: { flexShrink: 1, fontSize: Fonts.size.small, ...Alignment.PRsmall },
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
  lit: { color: colors.primary },
}));
