import { memo } from 'react';
import { LoadingOverlay } from './LoadingOverlay';
import { Spinner } from './Spinner';

/** Despite its name, this is a general loading overlay with a spinner. */
export const SortingLogo = memo(function SortingLogo({ show = false }: { show?: boolean }) {
  if (!show) return null;
  return (
    <LoadingOverlay>
      <Spinner style={{ height: 'auto' }} />
    </LoadingOverlay>
  );
});
