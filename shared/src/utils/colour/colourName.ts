import { type Phrase, phrase } from '../../localization/phrase.ts';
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

type Shade = readonly [above: number, name: Phrase];

/** Skin and hair differ by little else than their lightness. */
const BROWNS: readonly Shade[] = [
  [0.54, phrase('Light brown')],
  [0.475, phrase('Chestnut')],
  [0.42, phrase('Chocolate')],
  [0.34, phrase('Brown')],
  [0, phrase('Dark brown')],
];
const BEIGES: readonly Shade[] = [
  [0.91, phrase('Ivory')],
  [0.85, phrase('Cream')],
  [0.78, phrase('Beige')],
  [0.69, phrase('Honey')],
  [0, phrase('Caramel')],
];
const shadeIn = (shades: readonly Shade[], lightness: number) =>
  shades.find(([above]) => lightness > above)?.[1];

/** What people call a colour, for those who can't see it. */
export function colourName(colour: string): Phrase {
  const [lightness, chroma, hue] = hexToLch(colour);
  if (lightness > 0.94 && chroma < 0.03) return phrase('White');
  if (lightness < 0.27) return phrase('Black');
  if (chroma < 0.025) return lightness > 0.6 ? phrase('Light grey') : phrase('Dark grey');
  const isWarm = hue > 30 && hue < 100;
  const shades = lightness < 0.62 && chroma < 0.14 ? BROWNS : chroma < 0.1 ? BEIGES : [];
  return (
    (isWarm && shadeIn(shades, lightness)) || (HUES.find(([until]) => hue <= until)?.[1] ?? phrase('Pink'))
  );
}
