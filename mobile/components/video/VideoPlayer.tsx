import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import type { InlineVideoProps } from './InlineVideo';
import { VideoErrorBoundary } from './VideoErrorBoundary';

export interface VideoPlayerProps extends InlineVideoProps {
  style?: StyleProp<ViewStyle>;
}

// The platform's player is heavy, and most screens show no video.
const InlineVideo = createLazyPart(
  async () => (await import('./InlineVideo')).InlineVideo,
  (props) => props.posterOverlay,
);

/** Plays one video in its place on the screen. A touch pauses it. */
export function VideoPlayer({ style, ...props }: VideoPlayerProps) {
  return (
    <View style={[styles.container, style]}>
      <VideoErrorBoundary fallbackStyle={StyleSheet.absoluteFill}>
        <InlineVideo {...props} />
      </VideoErrorBoundary>
    </View>
  );
}

const styles = StyleSheet.create({ container: { backgroundColor: '#000000', overflow: 'hidden' } });
