import type { AdSectionKey } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';

const TITLES = { Properties: 'myAdScreen:properties', Cars: 'myAdScreen:cars', Other: 'myAdScreen:other' } as const;

/** Returns the title of a section. "Zellora Rewards" is a brand name and isn't translated. */
export function translateSectionName(section: AdSectionKey) {
  return section === 'Zellora Rewards' ? section : t(TITLES[section]);
}
