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

/** A video without sound or buttons that fills its frame and begins anew at its end. One that fails shows nothing. */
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
      // In browsers, playing what cannot be loaded fails where nobody can catch it.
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
