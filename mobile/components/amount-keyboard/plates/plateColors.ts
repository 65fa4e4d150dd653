/**
 * Picks border and text colours for plates, and finds a plate colour that can be told apart from
 * colours already in use. For the latter, colours are turned into hues and compared by their
 * distance on the colour wheel.
 */
const FALLBACK = '#3B82F6';
const CLEARLY_APART = 60;

/**
 * Matched as exact text, so a new light plate must be written here just as in PLATES, capitals
 * included.
 */
const LIGHT_COLORS = new Set(['#FFFFFF', '#FACC15', '#D1D5DB']);

interface Coloured {
  hexColor: string;
}

export const plateBorder = ({ hexColor }: Coloured) => (LIGHT_COLORS.has(hexColor) ? '#9CA3AF' : hexColor);
export const plateText = ({ hexColor }: Coloured) => (LIGHT_COLORS.has(hexColor) ? '#374151' : '#FFFFFF');

/** The hue in degrees, or undefined for greys and for colours that are nearly black or white. */
export function visibleHue(colour: string): number | null {
  const given = colour.trim().replace('#', '');
  // Three digits are doubled, so f00 becomes ff0000. Of longer values the first six digits count,
  // which drops an alpha part.
  const hex = given.length === 3 ? given.replaceAll(/./g, '$&$&') : given.slice(0, 6);
  if (!/^[\da-f]{6}$/i.test(hex)) return null;
  const [red = 0, green = 0, blue = 0] = [0, 2, 4].map(
    (at) => Number.parseInt(hex.slice(at, at + 2), 16) / 255,
  );
  const max = Math.max(red, green, blue);
  const delta = max - Math.min(red, green, blue);
  const lightness = max - delta / 2;
  const saturation = delta === 0 ? 0 : delta / (1 - Math.abs(2 * lightness - 1));
  if (saturation < 0.3 || lightness < 0.2 || lightness > 0.9) return null;
  const sixths =
    max === red
      ? ((green - blue) / delta) % 6
      : max === green
        ? (blue - red) / delta + 2
        : (red - green) / delta + 4;
  // For #3B82F6 blue is highest, which gives about 3.62 sixths or 217 degrees. Adding 360 brings
  // negative hues of reds into range.
  return (60 * sixths + 360) % 360;
}

/** The first plate colour that stands out from those in use, else the one that does so most. */
export function contrastingPlateColor(candidates: readonly Coloured[], inUse: readonly string[]): string {
  const usedHues = inUse.map(visibleHue).filter((hue) => hue !== null);
  const gaps = candidates.flatMap(({ hexColor }) => {
    const hue = visibleHue(hexColor);
    return hue === null
      ? []
      : { hexColor, gap: Math.min(360, ...usedHues.map((used) => distance(hue, used))) };
  });
  // On a tie the earlier candidate stays.
  const widest = gaps.reduce<(typeof gaps)[number] | undefined>(
    (best, one) => (best && best.gap >= one.gap ? best : one),
    undefined,
  );
  const chosen = gaps.find(({ gap }) => gap >= CLEARLY_APART) ?? widest ?? candidates[0];
  return chosen?.hexColor ?? FALLBACK;
}

function distance(hue: number, other: number) {
  const turn = Math.abs(hue - other) % 360;
  // 350 and 10 are 340 apart one way, so the result is 20.
  return turn > 180 ? 360 - turn : turn;
}
