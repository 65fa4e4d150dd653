import { Canvas, ColorMatrix, Group, Image, Paint, useImage } from '@shopify/react-native-skia';
import { type ComponentType, type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { toColorMatrices } from './colorMatrices';
import type { FilteredPictureProps } from './filteredPictureProps';

/** A picture that covers its parent. On phones, `captureAsPng` leaves out the `filter` of a view's style. */
export const FilteredPicture: ComponentType<FilteredPictureProps> | null = Filtered;

function Filtered({ uri, copies, filter, onLoad, onError }: FilteredPictureProps) {
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const image = useImage(uri, ({ message }) => onError(message));
  const tell = useEffectEvent(onLoad);
  useEffect(() => {
    if (image) tell({ width: image.width(), height: image.height() });
  }, [image]);
  // The copies' edges stay outside.
  const bleed = Math.max(...copies.map(({ dx, dy }) => Math.max(Math.abs(dx), Math.abs(dy))));
  const colors = toColorMatrices(filter).reduce<ReactNode>(
    (first, matrix) => <ColorMatrix matrix={matrix}>{first}</ColorMatrix>,
    null,
  );
  return (
    <View onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)} style={styles.whole}>
      <Canvas style={StyleSheet.absoluteFill}>
        <Group layer={<Paint>{colors}</Paint>}>
          {copies.map(({ dx, dy }, index) => (
            <Image
              key={index}
              image={image}
              fit="cover"
              x={dx - bleed}
              y={dy - bleed}
              width={width + 2 * bleed}
              height={height + 2 * bleed}
              opacity={1 / (index + 1)}
            />
          ))}
        </Group>
      </Canvas>
    </View>
  );
}

const styles = StyleSheet.create({ whole: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
