import { useVideoPlayer, VideoView } from 'expo-video';
import { StyleSheet } from 'react-native';

export default function PausedVideo({ uri = null }: { uri?: string | null }) {
  const player = useVideoPlayer(uri);
  return <VideoView player={player} nativeControls={false} contentFit="cover" style={StyleSheet.absoluteFill} />;
}
