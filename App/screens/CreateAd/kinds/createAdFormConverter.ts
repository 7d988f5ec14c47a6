import { isPropertyCategory } from '@/config/PropertiesConstants';
import type { EditableAd } from '@/store/adDetail/selectors';
import { createCarFormConverter } from './car';
import { createClassifiedFormConverter } from './classified';
import type { AdFormConverter, ConverterContext } from './converter';
import { createJobFormConverter, createJobSeekerFormConverter } from './jobs';
import { createPropertyFormConverter } from './property';

export function createAdFormConverter(context: ConverterContext, edited?: EditableAd): AdFormConverter {
  const { kind } = context;
  if (isPropertyCategory(kind.categoryId))
    return createPropertyFormConverter(context, edited?.zelNextCategory === 'properties' ? edited : undefined);
  if (kind.zelNextCategory)
    return createCarFormConverter(context, edited?.zelNextCategory === 'vehicles' ? edited : undefined);
  const ad = edited?.zelNextCategory ? undefined : edited;
  if (kind.isJob) return createJobFormConverter(context, ad);
  return kind.isJobSeeker ? createJobSeekerFormConverter(context, ad) : createClassifiedFormConverter(context, ad);
}
