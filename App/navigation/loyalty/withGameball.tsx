import type { ReactElement } from 'react';
import { FloatingButton } from '@/components/FloatingButton';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { ScreenErrorBoundary } from '../ScreenErrorBoundary';
import { gameball, isLoyaltyEnabled } from './gameball';

/**
 * Layout for screens with the gift button. If the loyalty programme is turned on or off, the screen keeps its state.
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
