import { memo } from 'react';
import { LoadingOverlay } from './LoadingOverlay';
import { Spinner } from './Spinner';

export const SortingLogo = memo(function SortingLogo({ show = false }: { show?: boolean }) {
  if (!show) return null;
  return (
    <LoadingOverlay>
      <Spinner style={{ height: 'auto' }} />
    </LoadingOverlay>
  );
});
