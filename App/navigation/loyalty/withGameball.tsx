import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { FloatingButton } from '@/components/FloatingButton';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { ScreenBoundary } from '../ScreenBoundary';
import { gameball, isLoyaltyOn } from './gameball';

/** The layout of the routes that carry the gift button. It comes and goes with the switch; the screen stays as it is. */
export const withGameball = ({ children }: { children: ReactElement }) => (
  <View style={styles.fill}>
    <ScreenBoundary>{children}</ScreenBoundary>
    <GiftButton />
  </View>
);

const GiftButton = () =>
  useAppSelector(isLoyaltyOn) && <FloatingButton label="Gameball" onPress={() => gameball.current?.showProfile()} />;

const styles = StyleSheet.create({ fill: { flex: 1 } });
