import { Canvas, ColorMatrix, Group, Image, Paint, Skia, type SkImage } from '@shopify/react-native-skia';
import { type ComponentType, type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { toColorMatrices } from './colorMatrices';
import type { FilteredPictureProps } from './filteredPictureProps';

/** A picture that covers its parent. On phones, `captureAsPng` leaves out the `filter` of a view's style. */
export const FilteredPicture: ComponentType<FilteredPictureProps> | null = Filtered;

function Filtered({ uri, copies, filter, onLoad, onError }: FilteredPictureProps) {
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const [image, setImage] = useState<SkImage | null>(null);
  const take = useEffectEvent((read: SkImage | null) => {
    setImage(read);
    if (read) onLoad({ width: read.width(), height: read.height() });
    else onError('It is no picture.');
  });
  const fail = useEffectEvent((failure: unknown) => onError(String(failure)));
  useEffect(() => {
    let isWanted = true;
    const read = async () => Skia.Image.MakeImageFromEncoded(await Skia.Data.fromURI(uri));
    read().then(
      (found) => isWanted && take(found),
      (failure: unknown) => isWanted && fail(failure),
    );
    return () => {
      isWanted = false;
    };
  }, [uri]);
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
