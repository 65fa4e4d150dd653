import {
  type BurstOptions,
  type BurstSettings,
  createParticleField,
  launchParticles,
  PARTICLE_STRIDE,
  ParticleField,
  stepParticles,
} from '@corvanta/shared/src/utils/bursts/particleField';
import { useImperativeHandle, useLayoutEffect, useRef } from 'react';
import type { ParticleCanvasProps } from './ParticleCanvasProps';

/** A frame that comes later doesn't throw everything across the screen. */
const LONGEST_STEP_S = 0.05;

/** Emoji that fly over the page, on one canvas that is idle while there are none. */
export function ParticleCanvas({ settings, ref }: ParticleCanvasProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const burst = useRef<(options: BurstOptions) => void>(undefined);
  // Before anybody gets the handle: they may fire at once.
  useLayoutEffect(() => {
    const element = canvas.current;
    if (!element) return;
    const player = play(element, settings);
    burst.current = player.burst;
    return player.stop;
  }, [settings]);
  useImperativeHandle(ref, () => ({ burst: (options) => burst.current?.(options) }), []);
  return <canvas ref={canvas} aria-hidden style={{ width: '100%', height: '100%', pointerEvents: 'none' }} />;
}

function play(element: HTMLCanvasElement, settings: BurstSettings) {
  const field = createParticleField(settings);
  // Many stand ready for a burst that never comes.
  let sheet: HTMLCanvasElement | undefined;
  const context = element.getContext('2d');
  let frame = 0;
  let before = 0;

  const draw = (now: number) => {
    const seconds = Math.min(LONGEST_STEP_S, (now - before) / 1000);
    before = now;
    const isLive = stepParticles(field, settings, seconds);
    sheet ??= drawSheet(settings);
    drawParticles(element, context, { field, sheet, size: settings.emojiSize });
    frame = isLive ? requestAnimationFrame(draw) : 0;
  };

  return {
    burst: (options: BurstOptions) => {
      const scale = devicePixelRatio;
      element.width = element.clientWidth * scale;
      element.height = element.clientHeight * scale;
      launchParticles(field, settings, options);
      if (frame) return;
      before = performance.now();
      frame = requestAnimationFrame(draw);
    },
    stop: () => cancelAnimationFrame(frame),
  };
}

/** All emoji in a row, since drawing letters is slow and drawing pictures isn't. */
function drawSheet({ emojis, emojiSize }: BurstSettings): HTMLCanvasElement {
  const scale = devicePixelRatio;
  const sheet = document.createElement('canvas');
  sheet.width = emojiSize * Math.max(1, emojis.length) * scale;
  sheet.height = emojiSize * scale;
  const context = sheet.getContext('2d');
  if (!context) return sheet;
  context.scale(scale, scale);
  context.font = `${emojiSize * 0.8}px sans-serif`;
  context.textAlign = 'center';
  context.textBaseline = 'middle';
  for (const [index, emoji] of emojis.entries()) {
    context.fillText(emoji, (index + 0.5) * emojiSize, emojiSize / 2);
  }
  return sheet;
}

function drawParticles(
  element: HTMLCanvasElement,
  context: CanvasRenderingContext2D | null,
  { field, sheet, size }: { field: readonly number[]; sheet: HTMLCanvasElement; size: number },
) {
  if (!context) return;
  const pixels = devicePixelRatio;
  context.setTransform(1, 0, 0, 1, 0, 0);
  context.clearRect(0, 0, element.width, element.height);
  for (let at = 0; at < field.length; at += PARTICLE_STRIDE) {
    if (field[at + ParticleField.Active] !== 1) continue;
    const read = (offset: number) => field[at + offset] ?? 0;
    const scale = read(ParticleField.Scale) * pixels;
    const cos = Math.cos(read(ParticleField.Rotation)) * scale;
    const sin = Math.sin(read(ParticleField.Rotation)) * scale;
    const x = read(ParticleField.X) * pixels;
    const y = read(ParticleField.Y) * pixels;
    context.globalAlpha = read(ParticleField.Opacity);
    context.setTransform(cos, sin, -sin, cos, x, y);
    const cell = sheet.height;
    const left = read(ParticleField.EmojiIndex) * cell;
    context.drawImage(sheet, left, 0, cell, cell, -size / 2, -size / 2, size, size);
  }
}
