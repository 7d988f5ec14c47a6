import { isProperty } from '@/config/PropertiesConstants';
import type { EditedAd } from '@/store/adDetail/selectors';
import { carConverter } from './car';
import type { About, AdConverter } from './converter';
import { homeConverter } from './home';
import { thingConverter } from './thing';
import { jobConverter, seekerConverter } from './work';

export function converterOf(context: About, edited?: EditedAd): AdConverter {
  const { kind } = context;
  if (isProperty(kind.categoryId))
    return homeConverter(context, edited?.zelNextCategory === 'properties' ? edited : undefined);
  if (kind.zelNextCategory) return carConverter(context, edited?.zelNextCategory === 'vehicles' ? edited : undefined);
  const ad = edited?.zelNextCategory ? undefined : edited;
  if (kind.isJob) return jobConverter(context, ad);
  return kind.isJobSeeker ? seekerConverter(context, ad) : thingConverter(context, ad);
}
