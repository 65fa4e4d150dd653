import { StyleSheet, View } from 'react-native';
import { SilentLoop } from '#/components/video/SilentLoop';

interface SlotVideoProps {
  uri: string;
  isHeard: boolean;
}

/** The card's clip, over and over. */
export const SlotVideo = ({ uri, isHeard }: SlotVideoProps) => (
  <View style={styles.clip}>
    <SilentLoop url={uri} isPlaying contentFit="cover" isMuted={!isHeard} isCaptured />
  </View>
);

const styles = StyleSheet.create({ clip: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
