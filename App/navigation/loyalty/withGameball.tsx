import type { ReactElement } from 'react';
import { FloatingButton } from '@/components/FloatingButton';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { ScreenErrorBoundary } from '../ScreenErrorBoundary';
import { gameball, isLoyaltyEnabled } from './gameball';

/**
 * Screen layout that adds the gift button of the loyalty programme. The screen keeps its state when the button appears
 * or disappears.
 */
export const withGameball = ({ children }: { children: ReactElement }) => (
  <>
    <ScreenErrorBoundary>{children}</ScreenErrorBoundary>
    <GiftButton />
  </>
);

const GiftButton = () =>
  useAppSelector(isLoyaltyEnabled) && (
    <FloatingButton label="Gameball" onPress={() => gameball.current?.showProfile()} />
  );
