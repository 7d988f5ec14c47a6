import type { ImageURISource } from 'react-native';

/** Browsers draw no picture of a video, but a video that does not play. */
export function VideoStill({ source: { uri } }: { source: ImageURISource }) {
  return <video src={uri} muted preload="metadata" style={{ width: '100%', height: '100%', objectFit: 'cover' }} />;
}
