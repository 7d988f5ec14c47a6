import { useContext, useRef } from 'react';
import { Screen } from '@/components/Screen';
import { BASIC_AD_FORM, PROGRESS_BAR } from '@/components/skeletons/SkeletonLayouts';
import { SkeletonPlaceholder } from '@/components/skeletons/SkeletonPlaceholder';
import { Alignment } from '@/theme/alignment';
import { AdForm } from './AdForm';
import { CreateAdStateContext } from './adContexts';
import type { LastForm } from './useAdForm';

/** Another type of ad is another form, which takes over what fits. An edited ad has to be there first. */
export function CreateAdForm() {
  const ad = useContext(CreateAdStateContext);
  const last = useRef<LastForm['current']>(undefined);
  if (ad.editAdId && !ad.editedAd) return <LoadingForm title={ad.categoryName} />;
  return <AdForm key={[ad.categoryId, ...ad.subCategoryId].join('/')} ad={ad} last={last} />;
}

export function LoadingForm({ title }: { title: string }) {
  return (
    <Screen header={{ headerTitle: title }} style={Alignment.Pmedium}>
      <SkeletonPlaceholder>{PROGRESS_BAR}</SkeletonPlaceholder>
      <SkeletonPlaceholder>{BASIC_AD_FORM}</SkeletonPlaceholder>
    </Screen>
  );
}
