import { memo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { TextDefault, type TextDefaultProps } from '@/components/typography/TextDefault';
import { isRTL } from '@/platform/flags';
import type { AdCardRecord } from '@/services/records/adCards';
import { createStyleHook } from '@/theme/createStyleHook';
import { PriceText } from './PriceText';

type Props = Pick<AdCardRecord, 'price' | 'price_measure' | 'price_visibility' | 'employment_type'> & {
  /** Misnomer: if true, the text in `price_visibility` is shown instead of the price. */
  isPriceVisible?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  employmentStyleProps?: TextDefaultProps;
  /** Gives the employment type a fixed line height in Arabic. On by default. */
  allowEmploymentStyle?: boolean;
};

export const PriceRow = memo(function PriceRow(props: Props) {
  const { price, price_measure, employment_type, employmentStyleProps, allowEmploymentStyle = true } = props;
  // Despite its name, `isPriceVisible` replaces the price with the text in `price_visibility`.
  const { isPriceVisible: isPriceReplaced, price_visibility: replacementText } = props;
  const styles = useStyle();
  const hasText = isPriceReplaced ? !!replacementText : String(price ?? '') !== '';
  return (
    <View style={[styles.row, props.containerStyle]}>
      {/* Don't render an empty price: the column gap would indent the employment type. */}
      {hasText && (
        <View style={styles.price}>
          <PriceText
            replacementText={isPriceReplaced ? replacementText : undefined}
            price={price}
            price_measure={price_measure}
          />
        </View>
      )}
      {!!employment_type && (
        <TextDefault
          numberOfLines={1}
          textColor={[styles.employment, allowEmploymentStyle && isRTL && styles.arabic]}
          {...employmentStyleProps}
        >
          {employment_type}
        </TextDefault>
      )}
    </View>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'flex-end', columnGap: 6 },
  price: { flexShrink: 1 },
  employment: { color: colors.priceColor },
  arabic: { lineHeight: 16 },
}));
