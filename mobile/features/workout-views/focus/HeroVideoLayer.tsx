import { useEvent } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { type ComponentProps, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FULL_SIZE } from '#/components/kit/constants';
import { setPlaying, setUp } from '#/components/video/playerState';

interface HeroVideoLayerProps {
  url: string;
  playing: boolean;
}

/** A silent loop over the whole page. A video that fails leaves the still picture below it. */
export function HeroVideoLayer({ url, playing }: HeroVideoLayerProps) {
  const player = useVideoPlayer(url);
  const [isMounted, setMounted] = useState(false);
  const { status } = useEvent(player, 'statusChange', { status: player.status });
  useEffect(() => {
    try {
      setUp(player, { muted: true, loop: true });
      // In browsers, playing what cannot be loaded fails where nobody can catch it: offline there is only the picture.
      if (isMounted && status === 'readyToPlay') setPlaying(player, playing);
    } catch {
      // A player that was let go plays no more.
    }
  }, [isMounted, player, playing, status]);
  // The phone's and the browser's types of one player differ.
  const surface = { player } as ComponentProps<typeof VideoView>;
  return (
    <View style={StyleSheet.absoluteFill} onLayout={() => setMounted(true)}>
      {isMounted && <VideoView {...surface} contentFit="contain" nativeControls={false} style={FULL_SIZE} />}
    </View>
  );
}
