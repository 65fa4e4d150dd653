import { REVURU_FRAME, revuruBox } from '@corvanta/shared/src/games/pets/geometry';
import type { ImageSource } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';

interface WalkingPictureProps {
  source: ImageSource | number;
  /** From the ground to the top of the head. */
  height: number;
}

/** A pet in a square on the ground, with its leading foot in the middle. Hats and companions reach out of it. */
export function WalkingPicture({ source, height }: WalkingPictureProps) {
  const { sink, ...size } = revuruBox(height);
  const left = height / 2 - REVURU_FRAME.leadFoot * size.width;
  return (
    <View style={{ width: height, height }}>
      <Image source={source} contentFit="fill" style={[styles.picture, size, { left, bottom: -sink }]} />
    </View>
  );
}

const styles = StyleSheet.create({ picture: { position: 'absolute' } });
