import { useNavigation, useRoute } from '@react-navigation/native';
import { memo, type ReactNode, useState } from 'react';
import { Platform, TextInput, type TextInputProps, View } from 'react-native';
import { mirrored } from '@/components/icons/mirrored';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { platformStyle } from '@/components/inputs/platformStyle';
import { Touch } from '@/components/Touch';
import { TextDefault } from '@/components/typography/TextDefault';
import { DEFAULT_INTEREST_RATE, MORTGAGE_PERCENTAGES, MORTGAGE_YEARS } from '@/config/PropertiesConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import type { TextKey } from '@/i18n/texts';
import { t } from '@/i18n/translate';
import { isRTL } from '@/platform/flags';
import { isRecord } from '@/services/params';
import { commaSeparatedString } from '@/services/sharedHelpers';
import { Alignment } from '@/theme/alignment';
import { Fonts, fontFamily } from '@/theme/fonts';
import { forText } from '@/theme/forText';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';
import { memberOf } from '@/utils/ValueHelpers';
import { SectionTitle } from './Expandable';
import { mortgage, settledRate, typedPrice, typedRate } from './mortgage';

type Option = { id: number; name: string };

/** What can be chosen from a list, by the field's key. */
const OPTIONS = { downPayment: MORTGAGE_PERCENTAGES, loanType: MORTGAGE_YEARS };
type Choice = keyof typeof OPTIONS;

const isOption = (value: unknown): value is Option =>
  isRecord(value) && typeof value.id === 'number' && typeof value.name === 'string';

const first = (price: string) => ({
  price: commaSeparatedString(price),
  rate: DEFAULT_INTEREST_RATE,
  chosen: { downPayment: MORTGAGE_PERCENTAGES[2]!, loanType: MORTGAGE_YEARS[9]! } as Record<Choice, Option>,
});

/** What a loan for the property would cost a month. Nothing that is typed here is sent or stored. */
export const MortgageCalculator = memo(function MortgageCalculator({ price: adPrice }: { price: string }) {
  const navigation = useNavigation();
  const styles = useStyle();
  const [loan, setLoan] = useState(() => first(adPrice));
  const [shownPrice, setShownPrice] = useState(adPrice);
  if (shownPrice !== adPrice) {
    setShownPrice(adPrice);
    setLoan({ ...loan, price: commaSeparatedString(adPrice) });
  }

  // The option list writes the choice into this route's parameters. Each answer is used once.
  const value = memberOf(useRoute().params, 'value');
  const [taken, setTaken] = useState(value);
  if (taken !== value) {
    setTaken(value);
    const downPayment = memberOf(value, 'downPayment');
    const loanType = memberOf(value, 'loanType');
    setLoan({
      ...loan,
      chosen: {
        downPayment: isOption(downPayment) ? downPayment : loan.chosen.downPayment,
        loanType: isOption(loanType) ? loanType : loan.chosen.loanType,
      },
    });
  }
  const choose = (key: Choice) => () => {
    const { id, name } = loan.chosen[key];
    const current = { id, name, value: name, label: '' };
    navigation.navigate(NAVIGATION_SCREENS.formOptionListScreen, {
      options: OPTIONS[key],
      key,
      selectedValues: [current],
      isMulti: false,
      fromDetail: true,
    });
  };

  const { downPayment, loanType } = loan.chosen;
  const sums = mortgage({ price: loan.price, rate: loan.rate, downPayment: downPayment.id, years: loanType.id });
  const money = (sum: string) => `${sum} ${t('common:currency')}`;
  return (
    <View>
      <SectionTitle>{t('mortgageCalculator:title')}</SectionTitle>
      <View style={styles.card}>
        <Field
          label="mortgageCalculator:propertyPrice"
          unit={t('common:currency')}
          value={loan.price}
          maxLength={13}
          keyboardType="number-pad"
          onChangeText={(text) => {
            const price = typedPrice(text);
            if (price !== undefined) setLoan({ ...loan, price });
          }}
        />
        <Row label="mortgageCalculator:downPayment" onPress={choose('downPayment')} chosen={downPayment.name}>
          <TextDefault description style={styles.aside}>
            {money(sums.downPayment)}
          </TextDefault>
        </Row>
        <Field
          label="mortgageCalculator:interestRate"
          unit="%"
          value={loan.rate}
          maxLength={5}
          keyboardType="decimal-pad"
          onChangeText={(text) => setLoan({ ...loan, rate: typedRate(text) })}
          onBlur={() => setLoan({ ...loan, rate: settledRate(loan.rate) })}
        />
        <Row label="mortgageCalculator:loanType" onPress={choose('loanType')} chosen={loanType.name} />
        <View aria-live="polite" style={styles.sums}>
          <Sum label="mortgageCalculator:monthlyRepayments">{money(sums.monthly)}</Sum>
          <Sum label="mortgageCalculator:loanAmount">{money(sums.loan)}</Sum>
        </View>
      </View>
    </View>
  );
});

type FieldProps = TextInputProps & { label: TextKey; unit: string };

function Field({ label, unit, ...input }: FieldProps) {
  const styles = useStyle();
  return (
    <View style={styles.row}>
      <TextDefault description forceRTL={false} style={styles.label}>
        {t(label)}
      </TextDefault>
      <TextInput
        aria-label={t(label)}
        returnKeyType="done"
        selectTextOnFocus
        {...input}
        // A browser's field does not grow with its text.
        style={[platformStyle, styles.input, { minWidth: forText(10) * Math.max(6, String(input.value).length) }]}
      />
      <TextDefault description style={styles.unit}>
        {unit}
      </TextDefault>
    </View>
  );
}

type RowProps = { label: TextKey; chosen: string; onPress: () => void; children?: ReactNode };

function Row({ label, chosen, onPress, children }: RowProps) {
  const styles = useStyle();
  return (
    <Touch onPress={onPress} style={styles.row}>
      <TextDefault description forceRTL={false} style={styles.label}>
        {t(label)}
      </TextDefault>
      {children}
      <TextDefault medium description forceRTL={false} style={styles.chosen}>
        {chosen}
      </TextDefault>
      <VectorIcon name="arrow_right" size={Metrics.icons.tiny} style={mirrored} />
    </Touch>
  );
}

function Sum({ label, children }: { label: TextKey; children: string }) {
  const styles = useStyle();
  return (
    <View style={styles.sum}>
      <TextDefault description forceRTL={false} style={styles.label}>
        {t(label)}
      </TextDefault>
      <TextDefault semiBold style={styles.total}>
        {children}
      </TextDefault>
    </View>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  card: { borderRadius: 12, overflow: 'hidden', backgroundColor: colors.lightBackgroundColor, ...Alignment.MHmedium },
  row: {
    minHeight: forText(50),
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
    // Beside the unit. Phones do not turn a field's text.
    textAlign: Platform.OS !== 'web' && isRTL ? 'left' : 'right',
    color: colors.primary,
    ...Fonts.style.regular,
    ...fontFamily.Medium,
  },
  unit: { color: colors.lightFontColor },
  aside: { color: colors.lightFontColor },
  chosen: { color: colors.primary },
  sums: { ...Alignment.PVxMedium, rowGap: 8 },
  sum: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, ...Alignment.PHmedium },
  total: { color: colors.primary },
}));
