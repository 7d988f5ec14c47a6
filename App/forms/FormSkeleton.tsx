import { ScreenLayout } from '@/components/ScreenLayout';
import { BASIC_AD_FORM, PROGRESS_BAR } from '@/components/skeletons/SkeletonLayouts';
import { SkeletonPlaceholder } from '@/components/skeletons/SkeletonPlaceholder';
import { Alignment } from '@/theme/alignment';

export function FormSkeleton({ title }: { title: string }) {
  return (
    <ScreenLayout header={{ headerTitle: title }} style={Alignment.Pmedium}>
      <SkeletonPlaceholder>{PROGRESS_BAR}</SkeletonPlaceholder>
      <SkeletonPlaceholder>{BASIC_AD_FORM}</SkeletonPlaceholder>
    </ScreenLayout>
  );
}
