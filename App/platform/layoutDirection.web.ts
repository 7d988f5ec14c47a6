import { I18nManager } from 'react-native';
import type { LayoutDirection } from './layoutDirection';

const DIRECTION_KEY = 'zellora:direction';
const savedDirection = localStorage.getItem(DIRECTION_KEY);
const isRTL = savedDirection ? savedDirection === 'rtl' : navigator.language.startsWith('ar');
const dir = isRTL ? 'rtl' : 'ltr';

// react-native-web always reports left-to-right, but some libraries read the direction from `I18nManager`.
Object.defineProperties(I18nManager, {
  isRTL: { value: isRTL, configurable: true },
  getConstants: { value: () => ({ isRTL, doLeftAndRightSwapInRTL: true }), configurable: true },
});

if (typeof document !== 'undefined') {
  document.documentElement.dir = dir;
  document.documentElement.lang = isRTL ? 'ar' : 'en';
}

export const layoutDirection: LayoutDirection = {
  isRTL,
  force: (rtl) => localStorage.setItem(DIRECTION_KEY, rtl ? 'rtl' : 'ltr'),
  rootProps: { dir },
};
