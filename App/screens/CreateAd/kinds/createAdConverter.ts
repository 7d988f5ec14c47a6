import { isPropertyCategory } from '@/config/PropertiesConstants';
import type { EditFormAd } from '@/store/adDetail/selectors';
import { createCarConverter } from './car';
import { createClassifiedConverter } from './classified';
import type { AdConverter, ConverterContext } from './converter';
import { createJobConverter, createJobSeekerConverter } from './jobs';
import { createPropertyConverter } from './property';

export function createAdConverter(context: ConverterContext, edited?: EditFormAd): AdConverter {
  const { kind } = context;
  if (isPropertyCategory(kind.categoryId))
    return createPropertyConverter(context, edited?.zelNextCategory === 'properties' ? edited : undefined);
  if (kind.zelNextCategory)
    return createCarConverter(context, edited?.zelNextCategory === 'vehicles' ? edited : undefined);
  const ad = edited?.zelNextCategory ? undefined : edited;
  if (kind.isJob) return createJobConverter(context, ad);
  return kind.isJobSeeker ? createJobSeekerConverter(context, ad) : createClassifiedConverter(context, ad);
}
