import { type Phrase, phrase } from '../localization/phrase.ts';
import { hexToLch } from './oklab.ts';

const HUES: readonly (readonly [until: number, name: Phrase])[] = [
  [12, phrase('Pink')],
  [38, phrase('Red')],
  [72, phrase('Orange')],
  [108, phrase('Yellow')],
  [165, phrase('Green')],
  [215, phrase('Turquoise')],
  [285, phrase('Blue')],
  [325, phrase('Purple')],
  [360, phrase('Pink')],
];

/** What people call a colour, for those who can't see it. */
export function colourName(colour: string): Phrase {
  const [lightness, chroma, hue] = hexToLch(colour);
  if (lightness > 0.94 && chroma < 0.03) return phrase('White');
  if (lightness < 0.27) return phrase('Black');
  if (chroma < 0.025) return lightness > 0.6 ? phrase('Light grey') : phrase('Dark grey');
  const isWarm = hue > 30 && hue < 100;
  if (isWarm && lightness < 0.62 && chroma < 0.14) return phrase('Brown');
  if (isWarm && chroma < 0.1) return phrase('Beige');
  return HUES.find(([until]) => hue <= until)?.[1] ?? phrase('Pink');
}
