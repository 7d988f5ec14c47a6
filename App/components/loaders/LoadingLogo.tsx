import { memo } from 'react';
import { Picture } from '@/components/images/Picture';
import { LoadingOverlay } from './LoadingOverlay';

type Props = { show?: boolean; backDropColor?: string };

export const LoadingLogo = memo(function LoadingLogo({ show = false, backDropColor }: Props) {
  if (!show) return null;
  return (
    <LoadingOverlay backDropColor={backDropColor}>
      <Picture
        source={require('@/Images/transparentGif.gif')}
        contentFit="contain"
        style={{ width: 100, height: 100 }}
      />
    </LoadingOverlay>
  );
});
