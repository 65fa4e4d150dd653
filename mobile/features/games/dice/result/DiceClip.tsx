import {
  DRAWN_GROUND,
  inDarkAppearance,
  isDrawnPicture,
} from '@corvanta/shared/src/training/exercises/drawnPictures';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { SilentLoop } from '#/components/video/SilentLoop';
import { useReducedMotion } from '#/hooks/useReducedMotion';

/** Where a move's demonstration lies. Either may be empty. */
export interface DiceMoveMedia {
  videoUrl: string;
  posterUrl: string;
}

/** A move's demonstration. Its picture shows until it moves. */
export function DiceClip({ media }: { media: DiceMoveMedia }) {
  const isStill = useReducedMotion();
  const { isDark } = useMobileTheme();
  const toShown = (address: string) => (isDark ? inDarkAppearance(address) : address);
  const videoUrl = toShown(media.videoUrl);
  const posterUrl = toShown(media.posterUrl);
  // What was drawn by us has a ground of its own, and photographs stand on white.
  const isDrawn = isDrawnPicture(media.posterUrl || media.videoUrl);
  const ground = isDrawn ? DRAWN_GROUND[isDark ? 'dark' : 'light'] : '#FFFFFF';
  const [playing, setPlaying] = useState('');
  return (
    <View aria-hidden style={[styles.frame, { backgroundColor: ground }]}>
      {posterUrl !== '' && playing !== videoUrl && (
        <Image source={posterUrl} contentFit="contain" style={StyleSheet.absoluteFill} />
      )}
      {videoUrl !== '' && (
        <SilentLoop
          url={videoUrl}
          isPlaying={!isStill}
          contentFit="contain"
          onStart={() => setPlaying(videoUrl)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: 160,
    aspectRatio: 16 / 9,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: '#FFFFFF',
  },
});
