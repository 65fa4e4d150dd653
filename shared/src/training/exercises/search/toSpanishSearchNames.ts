import { phraseFromData, type Translate } from '../../../localization/phrase.ts';
import { toSearchNames } from './normalizeName.ts';

/**
 * The Spanish names by which an exercise is looked for, framed like the others of its row: the one that is shown, in the
 * words of other countries too, and without what it is done with, as "sentadilla" is mostly one with a barbell.
 */
export function toSpanishSearchNames(shown: string, t: Translate): string {
  const elsewhere = shown.replace(/\p{L}+/gu, (word) => t(phraseFromData(word.toLowerCase(), 'elsewhere')));
  return toSearchNames(
    [shown, elsewhere].flatMap((name) => {
      const [first, ...others] = name.split(' ');
      const [withoutEquipment = name] = name.split(/ (?:con|en) /);
      // The search takes the last word for the thing itself, as in "goblet squat".
      return [name, withoutEquipment, [...others, first].join(' ')];
    }),
  );
}
