import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { SilentLoop } from '#/components/video/SilentLoop';
import { useReducedMotion } from '#/hooks/useReducedMotion';

/** Where a move's demonstration lies. Either may be empty. */
export interface DiceMoveMedia {
  videoUrl: string;
  posterUrl: string;
}

/** A move's demonstration. Its picture shows until it moves. */
export function DiceClip({ media: { videoUrl, posterUrl } }: { media: DiceMoveMedia }) {
  const isStill = useReducedMotion();
  const [playing, setPlaying] = useState('');
  return (
    <View aria-hidden style={styles.frame}>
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
