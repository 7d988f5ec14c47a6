import type { ReactElement } from 'react';
import { FloatingButton } from '@/components/FloatingButton';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { ScreenErrorBoundary } from '../ScreenErrorBoundary';
import { gameball, isLoyaltyEnabled } from './gameball';

/**
 * Screen layout that adds the gift button of the loyalty programme. The screen keeps its state when the button appears
 * or disappears.
 */
export function withGameball({ children }: { children: ReactElement }) {
  return (
    <>
      <ScreenErrorBoundary>{children}</ScreenErrorBoundary>
      <GiftButton />
    </>
  );
}

function GiftButton() {
  const isEnabled = useAppSelector(isLoyaltyEnabled);
  return isEnabled && <FloatingButton label="Gameball" onPress={() => gameball.current?.showProfile()} />;
}
