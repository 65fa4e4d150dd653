import { decodePng, type Pixels } from '@corvanta/shared/src/media/png';
import { decode, encode } from 'jpeg-js';

type Colour = readonly [red: number, green: number, blue: number];

/** What the dark, the middle and the light of a photo become. */
const TONES: readonly (readonly [Colour, Colour, Colour])[] = [
  [
    [24, 12, 48],
    [232, 62, 88],
    [255, 226, 150],
  ],
  [
    [6, 24, 44],
    [22, 142, 160],
    [236, 250, 226],
  ],
  [
    [14, 14, 18],
    [122, 104, 98],
    [250, 240, 224],
  ],
];
const WAY: Colour = [255, 255, 255];
const DECODER = { useTArray: true, maxResolutionInMP: 16, maxMemoryUsageInMB: 400 } as const;
const QUALITY = 86;
/** Of the photo's width, and free below it. */
const WAY_SIZE = { width: 0.56, margin: 0.07 };

export interface Painting {
  photo: Uint8Array;
  /** The way on a clear ground. */
  way: Uint8Array | null;
}

/** A photo in several tones, with the way drawn over it. */
export async function paintPhoto({ photo, way }: Painting): Promise<Uint8Array[]> {
  const { width, height, data } = decode(photo, DECODER);
  const line = way && (await decodePng(way));
  return TONES.map((tones) => {
    const pixels = new Uint8Array(data.length);
    for (let at = 0; at < data.length; at += 4) {
      const light = lightOf(data[at], data[at + 1], data[at + 2]);
      pixels.set(toneOf(light, tones), at);
      pixels[at + 3] = 255;
    }
    if (line) drawWay({ pixels, width, height }, line);
    return new Uint8Array(encode({ width, height, data: pixels }, QUALITY).data);
  });
}

const lightOf = (red = 0, green = 0, blue = 0) => (0.3 * red + 0.59 * green + 0.11 * blue) / 255;

function toneOf(light: number, [dark, middle, bright]: readonly [Colour, Colour, Colour]): number[] {
  const [from, to, part] = light < 0.5 ? [dark, middle, light * 2] : [middle, bright, light * 2 - 1];
  return from.map((channel, index) => channel + ((to[index] ?? 0) - channel) * part);
}

function drawWay(photo: Pixels, way: Pixels) {
  const scale = (photo.width * WAY_SIZE.width) / way.width;
  const [width, height] = [Math.floor(way.width * scale), Math.floor(way.height * scale)];
  const left = Math.floor((photo.width - width) / 2);
  const top = Math.max(0, Math.floor(photo.height - height - photo.width * WAY_SIZE.margin));
  for (let y = 0; y < height && top + y < photo.height; y++) {
    for (let x = 0; x < width; x++) {
      const from = (Math.floor(y / scale) * way.width + Math.floor(x / scale)) * 4;
      const cover = (way.pixels[from + 3] ?? 0) / 255;
      if (cover === 0) continue;
      const to = ((top + y) * photo.width + left + x) * 4;
      for (let channel = 0; channel < 3; channel++) {
        const below = photo.pixels[to + channel] ?? 0;
        photo.pixels[to + channel] = below + ((WAY[channel] ?? 0) - below) * cover;
      }
    }
  }
}
