import { SystemBars } from 'react-native-edge-to-edge';

/** What the system writes over the app's edges: the clock, the battery, Android's own bar. */
export type Bars = {
  /** Draws clock and battery in light colours, or dark ones; returns the function that undoes it. */
  draw(signs: 'light' | 'dark'): () => void;
};

export const systemBars: Bars = {
  draw(signs) {
    const entry = SystemBars.pushStackEntry({ style: signs });
    return () => SystemBars.popStackEntry(entry);
  },
};
