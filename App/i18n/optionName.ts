import { isRTL } from '@/platform/flags';

type Named = { name?: string; translation?: { en?: string; ar?: string } };

export const optionName = ({ name = '', translation }: Named): string => translation?.[isRTL ? 'ar' : 'en'] || name;
