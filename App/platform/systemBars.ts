import { SystemBars } from 'react-native-edge-to-edge';

/** What the system writes over the app's edges: the clock, the battery, Android's own bar. */
export type Bars = {
  /** Light signs for a dark ground, dark ones for a light ground; returns the function that takes the wish back. */
  draw(signs: 'light' | 'dark'): () => void;
};

export const systemBars: Bars = {
  draw(signs) {
    const entry = SystemBars.pushStackEntry({ style: signs });
    return () => SystemBars.popStackEntry(entry);
  },
};
