import i18next from 'i18next';
import { ZELLORA_WEB } from '@/config/settings';
import { isRTL } from '@/platform/flags';
import { textRules } from './textRules';
import { texts } from './texts';

/** The language holds for a whole run: switching it turns the writing direction and restarts the app. */
export const i18nReady = i18next.use(textRules).init({
  lng: isRTL ? 'ar' : 'en',
  fallbackLng: 'en',
  load: 'languageOnly',
  resources: texts,
  defaultNS: 'common',
  // `textRules` reads the keys.
  nsSeparator: false,
  keySeparator: false,
  interpolation: { defaultVariables: { webSite: ZELLORA_WEB.split('/')[2] } },
});
