import { lazy, Suspense } from 'react';
import { Image, type ImageURISource } from 'react-native';
import { __iOS__ } from '@/platform/flags';

const PausedVideo = lazy(() => import('./PausedVideo'));

/** Shows the first frame of a video. On Android, `Image` can do this without a video player. */
export function VideoThumbnail({ source }: { source: ImageURISource }) {
  if (!__iOS__) return <Image source={source} style={{ width: '100%', height: '100%' }} />;
  return (
    <Suspense>
      <PausedVideo uri={source.uri} />
    </Suspense>
  );
}
