import { useIsFocused } from '@react-navigation/native';
import { useEvent } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { type ComponentProps, useEffect, useState } from 'react';
import { View } from 'react-native';
import { FULL_SIZE } from '#/components/kit/constants';
import { setPlaying, setUp } from '#/components/video/playerState';

interface AmbientVideoProps {
  url: string;
  /** Runs when the picture moves for the first time. */
  onStart?: (() => void) | undefined;
}

/** A silent loop that fills its frame, and rests while another screen covers it. */
export function AmbientVideo({ url, onStart }: AmbientVideoProps) {
  const isFocused = useIsFocused();
  const player = useVideoPlayer(url);
  const [isMounted, setMounted] = useState(false);
  const { isPlaying } = useEvent(player, 'playingChange', { isPlaying: false });

  useEffect(() => setUp(player, { muted: true, loop: true }), [player]);
  useEffect(() => {
    if (!isMounted) return;
    try {
      setPlaying(player, isFocused);
    } catch {
      // A player that was let go plays no more.
    }
  }, [isFocused, isMounted, player]);
  useEffect(() => {
    if (isPlaying) onStart?.();
  }, [isPlaying, onStart]);

  // The phone's and the browser's types of one player differ.
  const surface = { player } as ComponentProps<typeof VideoView>;
  return (
    <View style={FULL_SIZE} onLayout={() => setMounted(true)}>
      {isMounted && <VideoView {...surface} contentFit="cover" nativeControls={false} style={FULL_SIZE} />}
    </View>
  );
}
