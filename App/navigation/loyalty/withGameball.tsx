import type { ReactElement } from 'react';
import { FloatingButton } from '@/components/FloatingButton';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { ScreenBoundary } from '../ScreenBoundary';
import { gameball, isLoyaltyOn } from './gameball';

/** The layout of the routes that carry the gift button. It comes and goes with the switch; the screen stays as it is. */
export const withGameball = ({ children }: { children: ReactElement }) => (
  <>
    <ScreenBoundary>{children}</ScreenBoundary>
    <GiftButton />
  </>
);

const GiftButton = () =>
  useAppSelector(isLoyaltyOn) && <FloatingButton label="Gameball" onPress={() => gameball.current?.showProfile()} />;
