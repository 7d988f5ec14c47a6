import type { ImageURISource } from 'react-native';

/** Browsers can't show a video as an image, so this is a video element that never plays. */
export function VideoThumbnail({ source: { uri } }: { source: ImageURISource }) {
  return <video src={uri} muted preload="metadata" style={{ width: '100%', height: '100%', objectFit: 'cover' }} />;
}
