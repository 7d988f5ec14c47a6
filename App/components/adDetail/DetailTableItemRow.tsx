import { memo } from 'react';
import { TextDefault } from '@/components/typography/TextDefault';
import { COMMA_SEPARATED_FIELDS, NO_ELLIPSE } from '@/config/AdFormConstants';
import { ARABIC_DETAIL_LABELS } from '@/config/arabicDetailLabels';
import { isRTL } from '@/platform/flags';
import type { DetailTableRow } from '@/services/records/mainSiteAds';
import { commaSeparatedString } from '@/services/sharedHelpers';
import { createStyleHook } from '@/theme/createStyleHook';
import { lookUpByKey } from '@/utils/ValueHelpers';
import { LabelValueRow } from './LabelValueRow';

type Props = DetailTableRow & { pressable?: boolean; pressableAction?: (link: string) => void };

export const DetailTableItemRow = memo(function DetailTableItemRow(props: Props) {
  const { label, field = '', value, link = '', pressable = false, pressableAction } = props;
  const styles = useStyle();
  const name = (field || label).toLowerCase();
  const arabicLabel = isRTL ? lookUpByKey(ARABIC_DETAIL_LABELS, field) : undefined;
  return (
    <LabelValueRow label={arabicLabel || label} onPress={pressable ? () => pressableAction?.(link) : undefined}>
      <TextDefault
        description
        medium
        forceRTL={false}
        numberOfLines={NO_ELLIPSE.includes(name) ? undefined : 2}
        style={[styles.value, pressable && styles.link]}
      >
        {COMMA_SEPARATED_FIELDS.includes(name) ? addThousandsSeparators(value) : value}
      </TextDefault>
    </LabelValueRow>
  );
});

function addThousandsSeparators(value: DetailTableRow['value']) {
  const text = commaSeparatedString(String(value ?? ''));
  const isNumber = text !== 'NaN';
  return isNumber ? text : value;
}

const useStyle = createStyleHook(({ colors }) => ({
  value: { color: colors.priceColor },
  link: { textDecorationLine: 'underline' },
}));
