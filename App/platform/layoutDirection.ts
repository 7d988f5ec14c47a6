import { I18nManager } from 'react-native';

export type LayoutDirection = {
  isRTL: boolean;
  /** Takes effect the next time the app starts. */
  force(rtl: boolean): void;
  /** Props for the root view. In browsers they set the app's layout direction, on phones they are empty. */
  rootProps: object;
};

export const layoutDirection: LayoutDirection = {
  isRTL: I18nManager.isRTL,
  force(rtl) {
    I18nManager.allowRTL(rtl);
    I18nManager.forceRTL(rtl);
  },
  rootProps: {},
};
