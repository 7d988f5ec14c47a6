import i18next from 'i18next';
import { layoutDirection } from '@/platform/layoutDirection';
import { restartApp } from '@/platform/restartApp';

/** Switches between English and Arabic, and restarts the app, which derives its language from the writing direction. */
export async function changeLanguage() {
  const newLanguage = layoutDirection.isRTL ? 'en' : 'ar';
  try {
    await i18next.changeLanguage(newLanguage);
  } catch {
    // Keep the current language.
    return;
  }
  layoutDirection.force(newLanguage === 'ar');
  await restartApp();
}
