import { I18nManager } from 'react-native';

export type LayoutDirection = {
  isRTL: boolean;
  /** Takes effect the next time the app starts. */
  force(rtl: boolean): void;
  /** Props of the root view. In browsers, they set the direction of everything inside. */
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
