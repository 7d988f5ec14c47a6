import { isRTL } from '@/platform/flags';
import type { Translation } from '@/services/records/options';

/** What an option is called in the app's language. */
export const optionName = (option: { name?: string; translation?: Translation }): string =>
  option.translation?.[isRTL ? 'ar' : 'en'] || option.name || '';
