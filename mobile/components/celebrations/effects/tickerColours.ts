import { contrastRatio, luminance } from '@corvanta/shared/src/utils/colour/contrast';
import { expandShortHex, rgbChannels } from '@corvanta/shared/src/utils/colour/rgbChannels';
import { mixHex as mixToHex } from '@corvanta/shared/src/utils/colour/mixHex';

/** Behind the number, of the tape, and behind what falls. */
export const NIGHT = '#141024';
export const TAPE = '#FFF6DF';
const SKY = '#1D1836';
const FALLBACK = '#78BEFF';
const [BLACK, WHITE] = ['#000000', '#ffffff'];

/** The colour, moved towards black or white in steps until it reads on the backdrop. */
export function readableOn(colour: string, backdrop: string, minimum: number): string {
  if (contrastRatio(colour, backdrop) >= minimum) return colour;
  const target = luminance(backdrop) > 0.35 ? BLACK : WHITE;
  const mixes = Array.from({ length: 12 }, (_, index) => mixToHex(colour, target, 0.08 * (index + 1)));
  return mixes.find((mix) => contrastRatio(mix, backdrop) >= minimum) ?? mixes.at(-1) ?? target;
}

export function tickerColours(accentText: string) {
  const digits = expandShortHex(accentText.trim());
  const accent = rgbChannels(digits) ? `#${digits}` : FALLBACK;
  return {
    numberColor: readableOn(accent, NIGHT, 4.5),
    tapeAccent: readableOn(accent, TAPE, 4.5),
    ringColor: mixToHex(accent, WHITE, 0.3),
    tint: mixToHex(accent, WHITE, 0.42),
    confetti: readableOn(accent, SKY, 2.2),
  };
}
