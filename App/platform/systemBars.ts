import { SystemBars } from 'react-native-edge-to-edge';

/** The status bar and Android's navigation bar. */
export type SystemBarsControl = {
  /** Makes the text and icons of the bars light or dark. Returns a function that restores the previous style. */
  setStyle(style: 'light' | 'dark'): () => void;
};

export const systemBars: SystemBarsControl = {
  setStyle(style) {
    const stackEntry = SystemBars.pushStackEntry({ style });
    return () => SystemBars.popStackEntry(stackEntry);
  },
};
