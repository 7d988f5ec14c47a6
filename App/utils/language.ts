import i18next from 'i18next';
import { direction } from '@/platform/direction';
import { restart } from '@/platform/restart';

/** Switches between English and Arabic. The next start takes its language from the writing direction. */
export async function changeLanguage() {
  const rtl = !direction.isRTL;
  try {
    await i18next.changeLanguage(rtl ? 'ar' : 'en');
  } catch {
    return;
  }
  direction.force(rtl);
  await restart();
}
