import { StyleSheet, View } from 'react-native';
import { LoadingLogo } from '@/components/loaders/LoadingLogo';
import { SortingLogo } from '@/components/loaders/SortingLogo';
import { Spinner } from '@/components/loaders/Spinner';
import { GalleryRow, GallerySection } from '../GallerySection';

export function LoaderSection() {
  return (
    <GallerySection title="Loaders">
      <GalleryRow>
        <Spinner />
        <Spinner size="large" />
      </GalleryRow>
      <View style={styles.frame}>
        <LoadingLogo show />
      </View>
      <View style={styles.frame}>
        <SortingLogo show />
      </View>
    </GallerySection>
  );
}

const styles = StyleSheet.create({ frame: { height: 180 } });
