import { hexToLch, rgbToOklab } from '@corvanta/shared/src/utils/colour/oklab';
import { toHexPair } from '@corvanta/shared/src/utils/colour/rgbChannels';
import { decodePng } from '@corvanta/shared/src/media/png';
import { decode } from 'jpeg-js';

type Rgb = readonly [red: number, green: number, blue: number];

export interface PhotoColours {
  skin: string | null;
  hair: string | null;
  clothes: string | null;
  /** Whether there is hair beside the face, too. */
  isLong: boolean;
}

const DECODER = { useTArray: true, maxResolutionInMP: 16, maxMemoryUsageInMB: 400 } as const;
/** Enough to see what a field mostly shows. */
const SAMPLES = 24;

/** Parts of a portrait as shares of its width and height. */
const FACE = [0.4, 0.36, 0.6, 0.58] as const;
const HAIR = [0.4, 0.06, 0.6, 0.26] as const;
const SIDES = [
  [0.2, 0.4, 0.3, 0.6],
  [0.7, 0.4, 0.8, 0.6],
] as const;
const CLOTHES = [0.3, 0.86, 0.7, 0.99] as const;
const CORNER = [0, 0, 0.12, 0.12] as const;

const hexOf = (rgb: Rgb) => `#${rgb.map(toHexPair).join('')}`.toUpperCase();

function distance(one: Rgb, other: Rgb): number {
  const [a, b] = [rgbToOklab(...one), rgbToOklab(...other)];
  return Math.hypot(a[0] - b[0], a[1] - b[1], a[2] - b[2]);
}

/** Skin is orange of some lightness, and never as bright as an orange shirt. */
function isSkin(rgb: Rgb): boolean {
  const [lightness, chroma, hue] = hexToLch(hexOf(rgb));
  return lightness > 0.28 && chroma > 0.015 && chroma < 0.15 && hue > 15 && hue < 95;
}

/** The colours of a person who looks out of the middle of a photo. Nothing else of it is kept. */
export async function readPhotoColours(photo: Uint8Array): Promise<PhotoColours> {
  const isPng = photo[0] === 0x89;
  const { width, height, pixels } = isPng ? await decodePng(photo) : fromJpeg(photo);
  const pixelsIn = ([left, top, right, bottom]: readonly [number, number, number, number]): Rgb[] =>
    Array.from({ length: SAMPLES * SAMPLES }, (_sample, index) => {
      const across = left + ((right - left) * ((index % SAMPLES) + 0.5)) / SAMPLES;
      const down = top + ((bottom - top) * (Math.floor(index / SAMPLES) + 0.5)) / SAMPLES;
      const at = (Math.floor(down * height) * width + Math.floor(across * width)) * 4;
      return [pixels[at] ?? 0, pixels[at + 1] ?? 0, pixels[at + 2] ?? 0];
    });

  const face = pixelsIn(FACE).filter(isSkin);
  // A few brown spots are no face.
  const skin = face.length > (SAMPLES * SAMPLES) / 4 ? middleOf(face) : null;
  const ground = middleOf(pixelsIn(CORNER));
  const isOther = (rgb: Rgb) => distance(rgb, ground) > 0.08 && (!skin || distance(rgb, skin) > 0.1);
  const above = pixelsIn(HAIR).filter(isOther);
  const hair = skin && above.length > (SAMPLES * SAMPLES) / 8 ? middleOf(above) : null;
  const beside = SIDES.flatMap(pixelsIn).filter((rgb) => hair && distance(rgb, hair) < 0.1);
  const worn = pixelsIn(CLOTHES).filter((rgb) => !skin || distance(rgb, skin) > 0.06);
  return {
    skin: skin && hexOf(skin),
    hair: hair && hexOf(hair),
    clothes: worn.length > (SAMPLES * SAMPLES) / 6 ? hexOf(middleOf(worn)) : null,
    isLong: beside.length > (SAMPLES * SAMPLES) / 2,
  };
}

function fromJpeg(photo: Uint8Array) {
  const { width, height, data } = decode(photo, DECODER);
  return { width, height, pixels: data };
}

/** The middle of each channel, which a few odd pixels don't move. */
function middleOf(colours: readonly Rgb[]): Rgb {
  const middle = (channel: 0 | 1 | 2) => {
    const values = colours.map((rgb) => rgb[channel]).toSorted((a, b) => a - b);
    return values[Math.floor(values.length / 2)] ?? 0;
  };
  return [middle(0), middle(1), middle(2)];
}
