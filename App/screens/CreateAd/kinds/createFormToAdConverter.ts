import { isPropertyCategory } from '@/config/PropertiesConstants';
import type { EditableAd } from '@/store/adDetail/selectors';
import { createFormToCarConverter } from './car';
import { createFormToClassifiedConverter } from './classified';
import type { AdConverterContext, FormToAdConverter } from './converter';
import { createFormToJobConverter, createFormToJobSeekerConverter } from './jobs';
import { createFormToPropertyConverter } from './property';

/**
 * Returns the converter for the form's category. Each converter can only read the ads of its own back end, so an edited
 * ad of another one is left out.
 */
export function createFormToAdConverter(context: AdConverterContext, edited?: EditableAd): FormToAdConverter {
  const { categoryId, zelNextCategory, isJob, isJobSeeker } = context.ad;
  if (isPropertyCategory(categoryId))
    return createFormToPropertyConverter(context, edited?.zelNextCategory === 'properties' ? edited : undefined);
  if (zelNextCategory === 'vehicles')
    return createFormToCarConverter(context, edited?.zelNextCategory === 'vehicles' ? edited : undefined);

  const mainSiteAd = edited?.zelNextCategory ? undefined : edited;
  if (isJob) return createFormToJobConverter(context, mainSiteAd);
  if (isJobSeeker) return createFormToJobSeekerConverter(context, mainSiteAd);
  return createFormToClassifiedConverter(context, mainSiteAd);
}
