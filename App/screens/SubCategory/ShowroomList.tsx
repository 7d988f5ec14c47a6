import { View } from 'react-native';
import { EmptyView } from '@/components/lists/EmptyView';
import { SHADOW_RESULTS } from '@/components/skeletons/SkeletonLayouts';
import { SkeletonPlaceholder } from '@/components/skeletons/SkeletonPlaceholder';
import type { ShowroomSelector } from '@/store/categories/levelSelectors';
import type { ShowroomData } from '@/store/search/searchValues';
import { Alignment } from '@/theme/alignment';
import { ShowroomCard } from './ShowroomCard';
import type { useCreateRowPressHandler } from './useCreateRowPressHandler';

type Showroom = ReturnType<typeof ShowroomSelector>['showrooms'][number];

type Props = {
  showrooms: readonly Showroom[];
  isLoading: boolean;
  createPressHandler: ReturnType<typeof useCreateRowPressHandler>;
};

export function ShowroomList({ showrooms, isLoading, createPressHandler }: Props) {
  if (isLoading) return <SkeletonPlaceholder>{SHADOW_RESULTS}</SkeletonPlaceholder>;
  if (!showrooms.length) return <EmptyView />;
  return (
    <View style={{ ...Alignment.PHmedium, ...Alignment.PVmedium }}>
      {showrooms.map((showroom) => {
        const { id, title = '' } = showroom;
        const hasChildren = false;
        return (
          <ShowroomCard
            key={id}
            title={title}
            cover_picture={getCoverPicture(showroom)}
            onTapped={createPressHandler(id, title, hasChildren, { showroomData: toShowroomData(showroom) })}
          />
        );
      })}
    </View>
  );
}

const getCoverPicture = ({ pictures }: Showroom) => [pictures].flat()[0];

function toShowroomData(showroom: Showroom): ShowroomData {
  const { pictures, subcategoryId, ...data } = showroom;
  return { ...data, coverPic: getCoverPicture(showroom) };
}
