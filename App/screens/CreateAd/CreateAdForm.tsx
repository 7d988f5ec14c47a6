import { useContext, useRef } from 'react';
import { CreateAdStateContext } from '@/forms/ads/createAdState';
import { FormSkeleton } from '@/forms/FormSkeleton';
import { AdForm } from './AdForm';
import type { PreviousFormRef } from './useAdForm';

/**
 * Shows the form for the ad's sub-category. When another sub-category is selected, the changed `key` makes React create
 * a new form, into which texts, pictures and some other values are copied.
 */
export function CreateAdForm() {
  const ad = useContext(CreateAdStateContext);
  const previousForm = useRef<PreviousFormRef['current']>(undefined);
  if (ad.editAdId && !ad.editedAd) return <FormSkeleton title={ad.categoryName} />;
  return <AdForm key={[ad.categoryId, ...ad.subCategoryId].join('/')} ad={ad} previousForm={previousForm} />;
}
