import { useVideoPlayer, VideoView } from 'expo-video';
import { Image, type ImageURISource, StyleSheet } from 'react-native';
import { __iOS__ } from '@/platform/flags';

type Props = { source: ImageURISource };

/** The first moment of a video. Android's pictures can show that themselves. */
export const VideoStill = __iOS__ ? PausedVideo : VideoPicture;

function PausedVideo({ source }: Props) {
  const player = useVideoPlayer(source.uri ?? null);
  return <VideoView player={player} nativeControls={false} contentFit="cover" style={styles.fill} />;
}

function VideoPicture({ source }: Props) {
  return <Image source={source} style={styles.fill} />;
}

const styles = StyleSheet.create({ fill: { width: '100%', height: '100%' } });
