import { hexToLch, rgbToOklab } from '@corvanta/shared/src/utils/colour/oklab';
import { rgbChannels } from '@corvanta/shared/src/utils/colour/rgbChannels';
import type { PhotoReading } from '@corvanta/shared/src/games/pets/RevuruRecord';
import type { PhotoColours } from './photoColours.ts';

function difference(one: string, other: string): number {
  const [a, b] = [one, other].map((colour) => rgbToOklab(...(rgbChannels(colour) ?? [0, 0, 0])));
  return a && b ? Math.hypot(a[0] - b[0], a[1] - b[1], a[2] - b[2]) : 0;
}

/** Hair in the colour of the photo's. Which one it is, its colour and length decide: the same photo gives the same. */
function hairFor({ hair, isLong }: PhotoColours): string {
  const [lightness] = hexToLch(hair ?? '');
  if (isLong) return lightness < 0.42 ? 'hair-bob' : 'hair-waves';
  return lightness < 0.3 ? 'hair-curls' : lightness > 0.6 ? 'hair-quiff' : 'hair-crop';
}

/** Clothes for a colour: quiet ones for quiet colours. */
function topFor(colour: string): string {
  const [lightness, chroma] = hexToLch(colour);
  if (chroma > 0.09) return 'top-jersey';
  return lightness > 0.8 ? 'top-stripes' : 'top-hoodie';
}

/** A pet that has a photo's colours. It promises no likeness. */
export function toReading(colours: PhotoColours, skinTones: readonly string[]): PhotoReading {
  const { skin, hair, clothes } = colours;
  const nearest = (colour: string) =>
    skinTones.toSorted((a, b) => difference(a, colour) - difference(b, colour))[0] ?? colour;
  return {
    summary: 'In the colours of your photo. It isn’t a portrait.',
    body: nearest(skin ?? ''),
    pieces: [
      ...(hair ? [{ id: hairFor(colours), color: hair }] : []),
      ...(clothes ? [{ id: topFor(clothes), color: clothes }] : []),
    ],
  };
}
