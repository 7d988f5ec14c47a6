import { lazy, Suspense } from 'react';
import { Image, type ImageURISource } from 'react-native';
import { __iOS__ } from '@/platform/flags';

/** The player is read with the first video. */
const PausedVideo = lazy(() => import('./PausedVideo'));

/** The first moment of a video. Android's pictures can show that themselves. */
export function VideoStill({ source }: { source: ImageURISource }) {
  if (!__iOS__) return <Image source={source} style={{ width: '100%', height: '100%' }} />;
  return (
    <Suspense>
      <PausedVideo uri={source.uri} />
    </Suspense>
  );
}
