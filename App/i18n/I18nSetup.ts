import i18next from 'i18next';
import { ZELLORA_WEB } from '@/config/settings';
import { isRTL } from '@/platform/flags';
import { textRules } from './textRules';
import { texts } from './texts';

/**
 * The language can't change while the app runs: switching it also changes the writing direction, which needs a restart.
 */
export const i18nReady = i18next.use(textRules).init({
  lng: isRTL ? 'ar' : 'en',
  fallbackLng: 'en',
  load: 'languageOnly',
  resources: texts,
  defaultNS: 'common',
  // `textRules` splits the keys into namespace and name.
  nsSeparator: false,
  keySeparator: false,
  interpolation: { defaultVariables: { webSite: ZELLORA_WEB.split('/')[2] } },
});
