import { useContext, useRef } from 'react';
import { CreateAdStateContext } from '@/forms/ads/writtenAd';
import { LoadingForm } from '@/forms/LoadingForm';
import { AdForm } from './AdForm';
import type { LastForm } from './useAdForm';

/** Another type of ad is another form, which takes over what fits. An edited ad has to be there first. */
export function CreateAdForm() {
  const ad = useContext(CreateAdStateContext);
  const last = useRef<LastForm['current']>(undefined);
  if (ad.editAdId && !ad.editedAd) return <LoadingForm title={ad.categoryName} />;
  return <AdForm key={[ad.categoryId, ...ad.subCategoryId].join('/')} ad={ad} last={last} />;
}
