import { isPropertyCategory } from '@/config/PropertiesConstants';
import type { EditableAd } from '@/store/adDetail/selectors';
import { createFormToCarConverter } from './car';
import { createFormToClassifiedConverter } from './classified';
import type { AdConverterContext, FormToAdConverter } from './converter';
import { createFormToJobConverter, createFormToJobSeekerConverter } from './jobs';
import { createFormToPropertyConverter } from './property';

export function createFormToAdConverter(context: AdConverterContext, edited?: EditableAd): FormToAdConverter {
  const { kind } = context;
  if (isPropertyCategory(kind.categoryId))
    return createFormToPropertyConverter(context, edited?.zelNextCategory === 'properties' ? edited : undefined);
  if (kind.zelNextCategory === 'vehicles')
    return createFormToCarConverter(context, edited?.zelNextCategory === 'vehicles' ? edited : undefined);
  const ad = edited?.zelNextCategory ? undefined : edited;
  if (kind.isJob) return createFormToJobConverter(context, ad);
  return kind.isJobSeeker ? createFormToJobSeekerConverter(context, ad) : createFormToClassifiedConverter(context, ad);
}
