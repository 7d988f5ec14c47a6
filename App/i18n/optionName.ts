import { isRTL } from '@/platform/flags';

type Named = { name?: string; translation?: { en?: string; ar?: string } };

/** What an option, a category or an action is called in the app's language. */
export const optionName = ({ name = '', translation }: Named): string => translation?.[isRTL ? 'ar' : 'en'] || name;
