import type { BackEndId } from '@/config/BackEnds';
import { isPropertyCategory } from '@/config/PropertiesConstants';
import type { EditableAd } from '@/store/adDetail/selectors';
import { createFormToCarConverter } from './car';
import { createFormToClassifiedConverter } from './classified';
import type { AdConverterContext, FormToAdConverter } from './converter';
import { createFormToJobConverter, createFormToJobSeekerConverter } from './jobs';
import { createFormToPropertyConverter } from './property';

type CreateConverter = (context: AdConverterContext, edited?: EditableAd) => FormToAdConverter;

/**
 * Each converter can only read the ads of its own back end, so an edited ad of another one is left out. Offers have a
 * form of their own.
 */
const createConverterByBackEnd: Readonly<Record<Exclude<BackEndId, 'rewards'>, CreateConverter>> = {
  ''(context, edited) {
    const mainSiteAd = edited?.zelNextCategory ? undefined : edited;
    if (context.ad.isJob) return createFormToJobConverter(context, mainSiteAd);
    if (context.ad.isJobSeeker) return createFormToJobSeekerConverter(context, mainSiteAd);
    return createFormToClassifiedConverter(context, mainSiteAd);
  },
  vehicles: (context, edited) =>
    createFormToCarConverter(context, edited?.zelNextCategory === 'vehicles' ? edited : undefined),
  properties: (context, edited) =>
    createFormToPropertyConverter(context, edited?.zelNextCategory === 'properties' ? edited : undefined),
};

/** Returns the converter for the form's category. */
export function createFormToAdConverter(context: AdConverterContext, edited?: EditableAd) {
  const { categoryId, zelNextCategory } = context.ad;
  return createConverterByBackEnd[isPropertyCategory(categoryId) ? 'properties' : zelNextCategory](context, edited);
}
