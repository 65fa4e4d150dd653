import { lazy, type ReactNode, Suspense } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { VideoErrorBoundary } from './VideoErrorBoundary';

export interface VideoPlayerProps {
  videoUrl: string;
  style?: StyleProp<ViewStyle>;
  contentFit?: 'cover' | 'contain' | undefined;
  /** Lies over the video until it first plays. */
  posterOverlay?: ReactNode;
  showUnavailableLabel?: boolean | undefined;
  autoPlay?: boolean | undefined;
  muted?: boolean | undefined;
  loop?: boolean | undefined;
}

// The platform's player is heavy, and most screens show no video.
const InlineVideo = lazy(async () => {
  const module = await import('./InlineVideo');
  return { default: module.InlineVideo };
});

/** Plays one video in its place on the screen. A touch pauses it. */
export function VideoPlayer({ style, ...props }: VideoPlayerProps) {
  return (
    <View style={[styles.container, style]}>
      <VideoErrorBoundary fallbackStyle={StyleSheet.absoluteFill}>
        <Suspense fallback={props.posterOverlay}>
          <InlineVideo {...props} />
        </Suspense>
      </VideoErrorBoundary>
    </View>
  );
}

const styles = StyleSheet.create({ container: { backgroundColor: '#000000', overflow: 'hidden' } });
