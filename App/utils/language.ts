import i18next from 'i18next';
import { layoutDirection } from '@/platform/layoutDirection';
import { restartApp } from '@/platform/restartApp';

/** Switches between English and Arabic, and restarts the app, which derives its language from the writing direction. */
export async function changeLanguage() {
  const isRightToLeft = !layoutDirection.isRTL;
  try {
    await i18next.changeLanguage(isRightToLeft ? 'ar' : 'en');
  } catch {
    return;
  }
  layoutDirection.force(isRightToLeft);
  await restartApp();
}
