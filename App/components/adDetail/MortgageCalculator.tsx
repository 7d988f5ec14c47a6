import { useNavigation, useRoute } from '@react-navigation/native';
import { memo, type ReactNode, useState } from 'react';
import { Platform, TextInput, type TextInputProps, View } from 'react-native';
import { mirroredInRTL } from '@/components/icons/mirroredInRTL';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { webInputStyle } from '@/components/inputs/webInputStyle';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { DEFAULT_INTEREST_RATE, MORTGAGE_PERCENTAGES, MORTGAGE_YEARS } from '@/config/PropertiesConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import type { TextKey } from '@/i18n/texts';
import { t } from '@/i18n/translate';
import { isRTL } from '@/platform/flags';
import { getFieldNameProps } from '@/platform/screenReader';
import { isPlainObject } from '@/services/requestParams';
import { commaSeparatedString } from '@/services/sharedHelpers';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Fonts, fontFamily } from '@/theme/fonts';
import { Metrics } from '@/theme/metrics';
import { scaleByFontScale } from '@/theme/scaleByFontScale';
import { getObjectProperty } from '@/utils/ValueHelpers';
import { SectionTitle } from './ExpandableSection';
import { calculateMortgage, clampRate, formatPriceInput, sanitizeRateInput } from './mortgage';

type Option = { id: number; name: string };

const OPTION_LISTS = { downPayment: MORTGAGE_PERCENTAGES, loanType: MORTGAGE_YEARS };
type SelectField = keyof typeof OPTION_LISTS;

function isOption(value: unknown): value is Option {
  return isPlainObject(value) && typeof value.id === 'number' && typeof value.name === 'string';
}

/** 20 percent, and 10 years. `loanType` is the duration of the loan. */
const DEFAULT_OPTIONS: Record<SelectField, Option> = {
  downPayment: MORTGAGE_PERCENTAGES.find(({ id }) => id === 20)!,
  loanType: MORTGAGE_YEARS.find(({ id }) => id === 10)!,
};

export const MortgageCalculator = memo(function MortgageCalculator({ price: adPrice }: { price: string }) {
  const navigation = useNavigation();
  const styles = useStyle();
  const [loan, setLoan] = useState(() => ({
    price: commaSeparatedString(adPrice),
    rate: DEFAULT_INTEREST_RATE,
    selected: DEFAULT_OPTIONS,
  }));
  // If the ad is reloaded with another price, that one replaces the price that the user may have typed.
  const [previousAdPrice, setPreviousAdPrice] = useState(adPrice);
  if (previousAdPrice !== adPrice) {
    setPreviousAdPrice(adPrice);
    setLoan({ ...loan, price: commaSeparatedString(adPrice) });
  }

  // The option list screen writes the selected option to this screen's route parameters, where it remains.
  // `appliedValue` keeps it from being applied again on the next render.
  const returnedValue = getObjectProperty(useRoute().params, 'value');
  const [appliedValue, setAppliedValue] = useState(returnedValue);
  if (appliedValue !== returnedValue) {
    setAppliedValue(returnedValue);
    const downPayment = getObjectProperty(returnedValue, 'downPayment');
    const loanType = getObjectProperty(returnedValue, 'loanType');
    setLoan({
      ...loan,
      selected: {
        downPayment: isOption(downPayment) ? downPayment : loan.selected.downPayment,
        loanType: isOption(loanType) ? loanType : loan.selected.loanType,
      },
    });
  }
  const openOptionList = (key: SelectField) => {
    const { id, name } = loan.selected[key];
    const current = { id, name, value: name, label: '' };
    navigation.navigate(NAVIGATION_SCREENS.formOptionListScreen, {
      options: OPTION_LISTS[key],
      key,
      selectedValues: [current],
      isMulti: false,
      fromDetail: true,
    });
  };

  const { downPayment, loanType: duration } = loan.selected;
  const amounts = calculateMortgage({
    price: loan.price,
    rate: loan.rate,
    downPayment: downPayment.id,
    years: duration.id,
  });
  const addCurrency = (amount: string) => `${amount} ${t('common:currency')}`;
  return (
    <View>
      <SectionTitle>{t('mortgageCalculator:title')}</SectionTitle>
      <View style={styles.card}>
        <NumberField
          label="mortgageCalculator:propertyPrice"
          unit={t('common:currency')}
          value={loan.price}
          maxLength={13}
          keyboardType="number-pad"
          onChangeText={(text) => {
            const price = formatPriceInput(text);
            if (price !== undefined) setLoan({ ...loan, price });
          }}
        />
        <SelectRow
          label="mortgageCalculator:downPayment"
          onPress={() => openOptionList('downPayment')}
          selectedName={downPayment.name}
        >
          <TextDefault description style={styles.secondaryText}>
            {addCurrency(amounts.downPayment)}
          </TextDefault>
        </SelectRow>
        <NumberField
          label="mortgageCalculator:interestRate"
          unit="%"
          value={loan.rate}
          maxLength={5}
          keyboardType="decimal-pad"
          onChangeText={(text) => setLoan({ ...loan, rate: sanitizeRateInput(text) })}
          onBlur={() => setLoan({ ...loan, rate: clampRate(loan.rate) })}
        />
        <SelectRow
          label="mortgageCalculator:loanType"
          onPress={() => openOptionList('loanType')}
          selectedName={duration.name}
        />
        <View aria-live="polite" style={styles.results}>
          <ResultRow label="mortgageCalculator:monthlyRepayments">{addCurrency(amounts.monthly)}</ResultRow>
          <ResultRow label="mortgageCalculator:loanAmount">{addCurrency(amounts.loan)}</ResultRow>
        </View>
      </View>
    </View>
  );
});

type NumberFieldProps = TextInputProps & { label: TextKey; unit: string };

function NumberField({ label, unit, ...input }: NumberFieldProps) {
  const styles = useStyle();
  return (
    <View style={styles.row}>
      <TextDefault description forceRTL={false} style={styles.label}>
        {t(label)}
      </TextDefault>
      <TextInput
        {...getFieldNameProps(t(label), input.value)}
        returnKeyType="done"
        selectTextOnFocus
        {...input}
        // Not all browsers support `fieldSizing`, which makes an input grow with its text. So set a minimum width.
        style={[
          webInputStyle,
          styles.input,
          { minWidth: scaleByFontScale(10) * Math.max(6, String(input.value).length) },
        ]}
      />
      <TextDefault description style={styles.unit}>
        {unit}
      </TextDefault>
    </View>
  );
}

type SelectRowProps = { label: TextKey; selectedName: string; onPress: () => void; children?: ReactNode };

function SelectRow({ label, selectedName, onPress, children }: SelectRowProps) {
  const styles = useStyle();
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <TextDefault description forceRTL={false} style={styles.label}>
        {t(label)}
      </TextDefault>
      {children}
      <TextDefault medium description forceRTL={false} style={styles.selectedName}>
        {selectedName}
      </TextDefault>
      <VectorIcon name="arrow_right" size={Metrics.icons.tiny} style={mirroredInRTL} />
    </Touchable>
  );
}

function ResultRow({ label, children }: { label: TextKey; children: string }) {
  const styles = useStyle();
  return (
    <View style={styles.resultRow}>
      <TextDefault description forceRTL={false} style={styles.label}>
        {t(label)}
      </TextDefault>
      <TextDefault semiBold style={styles.total}>
        {children}
      </TextDefault>
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  card: { borderRadius: 12, overflow: 'hidden', backgroundColor: colors.lightBackgroundColor, ...Alignment.MHmedium },
  row: {
    minHeight: scaleByFontScale(50),
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'flex-end',
    columnGap: 8,
    borderBottomWidth: Metrics.thinHorizontalLineHeight,
    borderColor: colors.horizontalLineLight,
    ...Alignment.PHmedium,
  },
  label: { flexGrow: 1, flexShrink: 1 },
  input: {
    paddingVertical: 12,
    // Places the number next to its unit, which is on the left in Arabic. The web version of React Native replaces
    // `right` with `left` by itself.
    textAlign: Platform.OS !== 'web' && isRTL ? 'left' : 'right',
    color: colors.primary,
    ...Fonts.style.regular,
    ...fontFamily.Medium,
  },
  unit: { color: colors.lightFontColor },
  secondaryText: { color: colors.lightFontColor },
  selectedName: { color: colors.primary },
  results: { ...Alignment.PVxMedium, rowGap: 8 },
  resultRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, ...Alignment.PHmedium },
  total: { color: colors.primary },
}));
