import { View } from 'react-native';
import { EmptyView } from '@/components/lists/EmptyView';
import { ListFooter } from '@/components/lists/ListFooter';
import { t } from '@/i18n/translate';
import { GallerySection } from '../GallerySection';

const retry = () => undefined;

export const ListSection = () => (
  <GallerySection title="Lists without rows, and their ends">
    <EmptyView />
    <EmptyView icon="favorite" text={t('favoriteScreen:emptyList')} />
    <EmptyView icon="search-simple" error="Network Error. No internet connection." onRetry={retry} />
    <View>
      <ListFooter loading />
      <ListFooter failed retry={retry} />
    </View>
  </GallerySection>
);
