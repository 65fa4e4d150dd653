import { levelAt } from '../stage/voiceLevels';

const WAVELENGTH = 11;
const STEP = 1.5;
const DRIFT = 9;

/** A line that carries the newest level at its left end, and dies away to the right. */
export function tracePath(
  width: number,
  height: number,
  ms: number,
  levels: readonly number[],
  live: number,
  thinking: number,
): string {
  'worklet';
  if (width <= 0 || height <= 0) return '';
  const smooth = (v: number) => v * v * (3 - 2 * v);
  const t = ms / 1000;
  const middle = height / 2;
  const most = height / 2 - 1.5;
  const k = (2 * Math.PI) / WAVELENGTH;
  const segments = Math.max(2, Math.ceil(width / STEP));
  const swell = (((0.62 * t) % 1.35) - 0.15) * width;
  const swellWidth = 0.11 * width + 8;
  let path = '';
  for (let point = 0; point <= segments; point++) {
    const along = point / segments;
    const x = along * width;
    const taper = smooth(Math.min(1, along / 0.06)) * smooth(Math.min(1, (1 - along) / 0.42));
    let amplitude = live * (0.7 + levelAt(levels, along) * most);
    if (thinking > 0.001) amplitude += thinking * most * 0.55 * Math.exp(-(((x - swell) / swellWidth) ** 2));
    const y = middle + Math.min(most, amplitude * taper) * Math.sin(x * k - t * DRIFT);
    path += `${point === 0 ? 'M' : 'L'}${x.toFixed(1)} ${y.toFixed(2)}`;
  }
  return path;
}
