import { memo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Spinner } from '@/components/loaders/Spinner';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { type DropDownOption, Select, type SelectProps } from './Select';

const NONE: readonly DropDownOption[] = [];

type Props = {
  options?: readonly DropDownOption[];
  selectedOption?: DropDownOption;
  title?: string;
  placeholderText?: string;
  /** Shows a spinner instead of `title` above the options. */
  loadingList?: boolean;
  /** Called when the list opens. */
  hideSearchHistory?: () => void;
  onSelection?: (option: DropDownOption) => void;
  dropdownStyle?: StyleProp<ViewStyle>;
  optionStyle?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  dropdownSelectedContainerStyle?: StyleProp<ViewStyle>;
  /** Additional props for `Select`. They take precedence over the props above. */
  selectProps?: Partial<SelectProps>;
};

export const ZelDropDown = memo(function ZelDropDown(props: Props) {
  const { options = NONE, title = '', loadingList = false, hideSearchHistory: onOpen } = props;
  const styles = useStyle();
  const heading = !!title && (
    <TextDefault H6 semiBold role="heading">
      {title}
    </TextDefault>
  );
  return (
    <Select
      options={options}
      selectedOption={props.selectedOption}
      placeholder={props.placeholderText || t('searchScreen:category')}
      onOpen={onOpen}
      onSelect={props.onSelection}
      header={
        <View style={[(loadingList || !!title) && styles.header, props.headerStyle]}>
          {loadingList ? <Spinner /> : heading}
        </View>
      }
      fieldStyle={props.dropdownSelectedContainerStyle}
      panelStyle={props.dropdownStyle}
      optionStyle={props.optionStyle}
      {...props.selectProps}
    />
  );
});

const useStyle = createStyleHook(() => ({
  header: { minHeight: 30, justifyContent: 'center', ...Alignment.MBxSmall, ...Alignment.PHlarge },
}));
