import type { AdSectionKey } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';

const TITLES = { Properties: 'myAdScreen:properties', Cars: 'myAdScreen:cars', Other: 'myAdScreen:other' } as const;

/** The heading of one back end's ads; the rewards market is called by its name. */
export const sectionTitle = (section: AdSectionKey) => (section === 'Zellora Rewards' ? section : t(TITLES[section]));
