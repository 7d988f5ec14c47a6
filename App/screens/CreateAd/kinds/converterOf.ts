import { isProperty } from '@/config/PropertiesConstants';
import type { EditedAd } from '@/store/adDetail/selectors';
import { carConverter } from './car';
import type { About, AdConverter } from './converter';
import { homeConverter } from './home';
import { thingConverter } from './thing';
import { jobConverter, seekerConverter } from './work';

export function converterOf(about: About, edited?: EditedAd): AdConverter {
  const { kind } = about;
  if (isProperty(kind.categoryId))
    return homeConverter(about, edited?.zelNextCategory === 'properties' ? edited : undefined);
  if (kind.zelNextCategory) return carConverter(about, edited?.zelNextCategory === 'vehicles' ? edited : undefined);
  const ad = edited?.zelNextCategory ? undefined : edited;
  if (kind.isJob) return jobConverter(about, ad);
  return kind.isJobSeeker ? seekerConverter(about, ad) : thingConverter(about, ad);
}
