import type { ReactElement } from 'react';
import { FloatingButton } from '@/components/FloatingButton';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { ScreenBoundary } from '../ScreenBoundary';
import { gameball, isLoyaltyOn } from './gameball';

/**
 * Layout for screens with the gift button. If the loyalty programme is turned on or off, the screen keeps its state.
 */
export const withGameball = ({ children }: { children: ReactElement }) => (
  <>
    <ScreenBoundary>{children}</ScreenBoundary>
    <GiftButton />
  </>
);

const GiftButton = () =>
  useAppSelector(isLoyaltyOn) && <FloatingButton label="Gameball" onPress={() => gameball.current?.showProfile()} />;
