import { useContext, useRef } from 'react';
import { CreateAdStateContext } from '@/forms/ads/createAdState';
import { FormSkeleton } from '@/forms/FormSkeleton';
import { AdForm } from './AdForm';
import type { PreviousFormRef } from './useAdForm';

/**
 * Each sub-category has its own form (see `key`), which takes over what it can from the previous one. An edited ad has
 * to load before its form opens.
 */
export function CreateAdForm() {
  const ad = useContext(CreateAdStateContext);
  const previousForm = useRef<PreviousFormRef['current']>(undefined);
  if (ad.editAdId && !ad.editedAd) return <FormSkeleton title={ad.categoryName} />;
  return <AdForm key={[ad.categoryId, ...ad.subCategoryId].join('/')} ad={ad} last={previousForm} />;
}
