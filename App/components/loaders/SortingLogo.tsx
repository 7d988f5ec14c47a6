import { memo } from 'react';
import { BusyCard } from './BusyCard';
import { Spinner } from './Spinner';

export const SortingLogo = memo(function SortingLogo({ show = false }: { show?: boolean }) {
  if (!show) return null;
  return (
    <BusyCard>
      <Spinner style={{ height: 'auto' }} />
    </BusyCard>
  );
});
