import { decode } from 'jpeg-js';

const FIELDS = 8;
const DECODER = {
  useTArray: true,
  formatAsRGBA: false,
  maxResolutionInMP: 30,
  maxMemoryUsageInMB: 400,
} as const;

export type Colours = number[];

/** The colours of a photo's fields, eight across and eight down. They survive being sent smaller. */
export function readColours(jpeg: Uint8Array): Colours {
  const { width, height, data } = decode(jpeg, DECODER);
  const sums = Array.from({ length: FIELDS * FIELDS * 3 }, () => 0);
  const counts = Array.from({ length: FIELDS * FIELDS }, () => 0);
  for (let y = 0; y < height; y++) {
    const row = Math.floor((y * FIELDS) / height) * FIELDS;
    for (let x = 0; x < width; x++) {
      const field = row + Math.floor((x * FIELDS) / width);
      counts[field] = (counts[field] ?? 0) + 1;
      for (let channel = 0; channel < 3; channel++) {
        const place = field * 3 + channel;
        sums[place] = (sums[place] ?? 0) + (data[(y * width + x) * 3 + channel] ?? 0);
      }
    }
  }
  return sums.map((sum, place) => sum / Math.max(1, counts[Math.floor(place / 3)] ?? 1));
}
