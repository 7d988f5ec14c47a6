import type { StyleProp, TextStyle } from 'react-native';
import { TextDefault } from '@/components/typography/TextDefault';
import type { AdCardRecord } from '@/services/records/adCards';
import { createStyleHook } from '@/theme/createStyleHook';
import { getPriceParts } from './cardTexts';

type Props = Pick<AdCardRecord, 'price' | 'price_measure'> & {
  /** Text to show instead of the price. */
  replacementText?: string;
  style?: StyleProp<TextStyle>;
};

/** The price of an ad on one line, with its period ("/Month") in a smaller font. */
export function PriceText({ price, price_measure, replacementText, style }: Props) {
  const styles = useStyle();
  const parts = replacementText
    ? { amount: replacementText, period: undefined }
    : getPriceParts({ price, price_measure });
  if (!parts) return null;
  return (
    <TextDefault
      description
      semiBold
      numberOfLines={1}
      forceRTL={false}
      adjustsFontSizeToFit
      textColor={styles.price}
      style={style}
    >
      {parts.amount}
      {!!parts.period && (
        <TextDefault terms light forceRTL={false} textColor={styles.period}>
          {parts.period}
        </TextDefault>
      )}
    </TextDefault>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  price: { color: colors.priceColor },
  // Puts the period on the baseline of the amount. The default for texts is `center`.
  period: { color: colors.priceColor, textAlignVertical: 'auto' },
}));
