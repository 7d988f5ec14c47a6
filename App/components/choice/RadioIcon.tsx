import { memo } from 'react';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Alignment } from '@/theme/alignment';
import { Metrics } from '@/theme/metrics';

export const RadioIcon = memo(function RadioIcon({ isSelected = false }: { isSelected?: boolean }) {
  return (
    <VectorIcon
      name={isSelected ? 'checked_dark-copy' : 'pending'}
      size={Metrics.icons.small}
      style={Alignment.MRxSmall}
    />
  );
});
