import { useEvent } from 'expo';
import { useVideoPlayer } from 'expo-video';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { setPlaying, setUp, toRepeated } from './playerState';
import { VideoSurface } from './VideoSurface';

interface SilentLoopProps {
  url: string;
  isPlaying: boolean;
  contentFit: 'contain' | 'cover';
  isMuted?: boolean | undefined;
  /** It will be part of a picture of the screen. */
  isCaptured?: boolean | undefined;
  /** Runs when the picture moves for the first time. */
  onStart?: (() => void) | undefined;
  /** Runs when it cannot be loaded, as without the network. */
  onFail?: (() => void) | undefined;
}

/** A video that fills its frame and repeats, silent unless asked otherwise. Shows nothing if it fails. */
export const SilentLoop = (props: SilentLoopProps) => (
  // Browsers would start another video in the same player at once, asked or not.
  <Loop key={props.url} {...props} />
);

const FADE = { duration: 220 };

function Loop({ url, isPlaying, contentFit, isMuted = true, isCaptured, onStart, onFail }: SilentLoopProps) {
  const player = useVideoPlayer(toRepeated(url));
  const [isMounted, setMounted] = useState(false);
  const { status } = useEvent(player, 'statusChange', { status: player.status });
  const { isPlaying: isMoving } = useEvent(player, 'playingChange', { isPlaying: false });
  const [hasStarted, setHasStarted] = useState(false);
  if (isMoving && !hasStarted) setHasStarted(true);

  useEffect(() => {
    try {
      setUp(player, { muted: isMuted, loop: true });
      // Playing a video that can't be loaded causes an error in browsers that can't be caught, so this waits until
      // it has loaded.
      if (isMounted && status === 'readyToPlay') setPlaying(player, isPlaying);
    } catch {
      // A player that was let go plays no more.
    }
  }, [isMounted, isMuted, isPlaying, player, status]);
  useEffect(() => {
    if (isMoving) onStart?.();
  }, [isMoving, onStart]);
  useEffect(() => {
    if (status === 'error') onFail?.();
  }, [onFail, status]);

  // The picture behind it dissolves into the video, which may show the same from further away.
  const appearing = useAnimatedStyle(() => ({ opacity: withTiming(hasStarted ? 1 : 0, FADE) }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, appearing]} onLayout={() => setMounted(true)}>
      {isMounted && <VideoSurface player={player} contentFit={contentFit} isCaptured={isCaptured} />}
    </Animated.View>
  );
}
