import {
  type BurstOptions,
  type BurstSettings,
  createParticleField,
  launchParticles,
  PARTICLE_STRIDE,
  ParticleField,
  stepParticles,
} from '@corvanta/shared/src/utils/bursts/particleField';
import {
  Atlas,
  Canvas,
  createPicture,
  Skia,
  TextAlign,
  useColorBuffer,
  usePictureAsTexture,
  useRectBuffer,
  useRSXformBuffer,
} from '@shopify/react-native-skia';
import { useEffect, useImperativeHandle, useMemo, useRef } from 'react';
import { PixelRatio, StyleSheet } from 'react-native';
import { useFrameCallback, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import type { ParticleCanvasProps } from './ParticleCanvasProps';

const LONGEST_STEP_S = 0.05;
const OFF_SCREEN = -10_000;

/** Emoji that fly over the screen: all of them in one call, moved on the thread that draws. */
export function ParticleCanvas({ settings, ref }: ParticleCanvasProps) {
  const { maxParticles } = settings;
  const field = useSharedValue(createParticleField(settings));
  const frame = useSharedValue(0);
  const { cellSize, picture, size } = useMemo(() => drawSheet(settings), [settings]);
  const sheet = usePictureAsTexture(picture, size);

  const rest = useRef(() => {});
  const sleep = () => rest.current();
  // It runs only while something flies.
  const clock = useFrameCallback(({ timeSincePreviousFrame }) => {
    'worklet';
    const seconds = Math.min(LONGEST_STEP_S, (timeSincePreviousFrame ?? 16) / 1000);
    field.modify((values) => {
      'worklet';
      if (!stepParticles(values, settings, seconds)) scheduleOnRN(sleep);
      return values;
    });
    frame.value += 1;
  }, false);
  useEffect(() => {
    rest.current = () => clock.setActive(false);
  }, [clock]);

  const sprites = useRectBuffer(maxParticles, (rect, slot) => {
    'worklet';
    const at = slot * PARTICLE_STRIDE;
    const isLive = frame.value >= 0 && field.value[at + ParticleField.Active] === 1;
    const cell = isLive ? cellSize : 0;
    rect.setXYWH((field.value[at + ParticleField.EmojiIndex] ?? 0) * cell, 0, cell, cell);
  });
  const transforms = useRSXformBuffer(maxParticles, (form, slot) => {
    'worklet';
    const at = slot * PARTICLE_STRIDE;
    if (frame.value < 0 || field.value[at + ParticleField.Active] !== 1) {
      form.set(0, 0, OFF_SCREEN, OFF_SCREEN);
      return;
    }
    // The sheet is drawn in pixels, and the canvas in points.
    const scale = ((field.value[at + ParticleField.Scale] ?? 0) * settings.emojiSize) / cellSize;
    const rotation = field.value[at + ParticleField.Rotation] ?? 0;
    const cos = scale * Math.cos(rotation);
    const sin = scale * Math.sin(rotation);
    const half = cellSize / 2;
    const x = field.value[at + ParticleField.X] ?? 0;
    const y = field.value[at + ParticleField.Y] ?? 0;
    form.set(cos, sin, x - cos * half + sin * half, y - sin * half - cos * half);
  });
  const opacities = useColorBuffer(maxParticles, (colour, slot) => {
    'worklet';
    colour[0] = 1;
    colour[1] = 1;
    colour[2] = 1;
    colour[3] = frame.value < 0 ? 0 : (field.value[slot * PARTICLE_STRIDE + ParticleField.Opacity] ?? 0);
  });

  useImperativeHandle(
    ref,
    () => ({
      burst(options: BurstOptions) {
        scheduleOnUI(() => {
          'worklet';
          field.modify((values) => {
            'worklet';
            launchParticles(values, settings, options);
            return values;
          });
        });
        clock.setActive(true);
      },
    }),
    [clock, field, settings],
  );

  return (
    <Canvas style={styles.canvas}>
      <Atlas
        image={sheet}
        sprites={sprites}
        transforms={transforms}
        colors={opacities}
        colorBlendMode="modulate"
      />
    </Canvas>
  );
}

/** All emoji in a row, as fine as the screen. Paragraphs look for a font that has them; a single font doesn't. */
function drawSheet({ emojis, emojiSize }: BurstSettings) {
  const cellSize = Math.ceil(emojiSize * PixelRatio.get());
  const size = { width: cellSize * Math.max(1, emojis.length), height: cellSize };
  const picture = createPicture((canvas) => {
    for (const [index, emoji] of emojis.entries()) {
      const letter = Skia.ParagraphBuilder.Make({
        textAlign: TextAlign.Center,
        textStyle: { fontSize: cellSize * 0.8 },
      })
        .addText(emoji)
        .build();
      letter.layout(cellSize);
      letter.paint(canvas, index * cellSize, (cellSize - letter.getHeight()) / 2);
    }
  }, size);
  return { cellSize, picture, size };
}

const styles = StyleSheet.create({ canvas: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
