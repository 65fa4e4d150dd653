const WIDE = /[mwMW@#%&]/;
const NARROW = /[ilI1!|.,'`:;]/;
const CAPITAL = /[A-Z0-9]/;

function widthFactor(character: string): number {
  if (character === ' ') return 0.32;
  if (NARROW.test(character)) return 0.3;
  if (WIDE.test(character)) return 0.88;
  return CAPITAL.test(character) ? 0.66 : 0.56;
}

/** About how wide a line will be, in points, whatever its face. */
export function estimateVaviTextLineWidth(
  text: string,
  fontSize: number,
  letterSpacing: number,
  scale: number,
): number {
  const letters = Array.from(text).reduce((sum, character) => sum + widthFactor(character), 0);
  return (letters * fontSize + Math.max(text.length - 1, 0) * letterSpacing) * scale;
}
