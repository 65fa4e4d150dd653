import { useEvent } from 'expo';
import { useVideoPlayer } from 'expo-video';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { setPlaying, setUp } from './playerState';
import { VideoSurface } from './VideoSurface';

interface SilentLoopProps {
  url: string;
  isPlaying: boolean;
  contentFit: 'contain' | 'cover';
  /** Runs when the picture moves for the first time. */
  onStart?: (() => void) | undefined;
  /** Runs when it cannot be loaded, as without the network. */
  onFail?: (() => void) | undefined;
}

/** A silent video that fills its frame and repeats. Shows nothing if it fails. */
export const SilentLoop = (props: SilentLoopProps) => (
  // Browsers would start another video in the same player at once, asked or not.
  <Loop key={props.url} {...props} />
);

function Loop({ url, isPlaying, contentFit, onStart, onFail }: SilentLoopProps) {
  const player = useVideoPlayer(url);
  const [isMounted, setMounted] = useState(false);
  const { status } = useEvent(player, 'statusChange', { status: player.status });
  const { isPlaying: isMoving } = useEvent(player, 'playingChange', { isPlaying: false });

  useEffect(() => {
    try {
      setUp(player, { muted: true, loop: true });
      // Playing a video that can't be loaded causes an error in browsers that can't be caught, so this waits until
      // it has loaded.
      if (isMounted && status === 'readyToPlay') setPlaying(player, isPlaying);
    } catch {
      // A player that was let go plays no more.
    }
  }, [isMounted, isPlaying, player, status]);
  useEffect(() => {
    if (isMoving) onStart?.();
  }, [isMoving, onStart]);
  useEffect(() => {
    if (status === 'error') onFail?.();
  }, [onFail, status]);

  return (
    <View style={StyleSheet.absoluteFill} onLayout={() => setMounted(true)}>
      {isMounted && <VideoSurface player={player} contentFit={contentFit} />}
    </View>
  );
}
