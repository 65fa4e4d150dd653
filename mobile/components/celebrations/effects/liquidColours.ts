import { mixHex as mixToHex } from '@corvanta/shared/src/utils/colour/mixHex';
import { expandShortHex } from '@corvanta/shared/src/utils/colour/rgbChannels';
import { mixHex } from '../kit/colours';

const [WHITE, BLACK] = ['#ffffff', '#000000'];

/** The shades of a liquid, and the colour that letters in it stand on. */
export function liquidColours(accentText: string) {
  const accent = `#${expandShortHex(accentText)}`;
  return {
    top: mixHex(accent, WHITE, 0.32),
    mid: mixHex(accent, WHITE, 0.04),
    deep: mixHex(accent, BLACK, 0.32),
    glow: mixHex(accent, WHITE, 0.5),
    spray: mixHex(accent, WHITE, 0.58),
    body: mixToHex(mixToHex(accent, WHITE, 0.04), mixToHex(accent, BLACK, 0.32), 0.36),
  };
}

/** A line of waves from the left, of which each second one is turned over. */
export function waveD(level: number, amplitude: number, length: number, count: number, sign: number): string {
  const half = length / 2;
  const curves = Array.from({ length: count }, (_, index) => {
    const top = level - 2 * amplitude * sign * (index % 2 === 0 ? 1 : -1);
    const [control, end] = [index * half + half / 2, (index + 1) * half];
    return `Q${control.toFixed(1)} ${top.toFixed(1)} ${end.toFixed(1)} ${level.toFixed(1)}`;
  });
  return `M0 ${level.toFixed(1)}${curves.join('')}`;
}
