import { splitWords } from '@corvanta/shared/src/training/exercises/search/normalizeName';
import { BASICS, BIG_OTHERS, COMPOUNDS, MAIN_LIFTS, MAIN_NAMES } from './lifts.ts';
import { toEnglishExercise } from './spanishExercises.ts';
import { toCanonicalName } from './toCanonicalName.ts';

const toWords = (name: string) => splitWords(toCanonicalName(name));
const spellOut = (name: string) =>
  name
    .replace(/^\s*rdls?\s*$/i, 'romanian deadlift')
    .replace(/^ohp$/i, 'overhead press')
    .replace(/^\s*walk(?:s|ing)\s*$/i, 'walk');

/** "Bench" and "barbell bench press" are both one, and a "front squat" is no "squat". */
export function isCalled(name: string, called: string): boolean {
  const wanted = called.replace(/^\s*(?:(?:strict\s+|military\s+)?press|ohp)\s*$/i, 'overhead press');
  const [words, known] = [name, toEnglishExercise(wanted) ?? wanted]
    .map(spellOut)
    .map((one) => toWords(one).filter((word) => !/^(?:barbell|back|press)$/.test(word)));
  return words?.join(' ') === known?.join(' ');
}

/** "Prensa" is "prensa pies altos", and no leg curl. */
export const holdsName = (name: string, written: string): boolean =>
  [written, toEnglishExercise(written)].some((called) => {
    const words = toWords(called ?? '');
    return words.length > 0 && words.every((word) => toWords(name).includes(word));
  });

/** Whether "the big lifts" and "all compounds" mean this one, which may be the first of its day. Undefined for other names. */
export function isMainLift(exercise: string, called: string, isFirst = false): boolean | undefined {
  if (!MAIN_LIFTS.test(called)) return undefined;
  const name = exercise.replace(/^paused?\s+/i, '');
  // "The big three" are lifted in competitions.
  if (/(?:big|grandes)\s+(?:three|3)$|tres\s+grandes$/i.test(called))
    return MAIN_NAMES.slice(0, 3).some((main) => isCalled(name, main));
  // A day without a barbell begins with its big one.
  if (/b[aá]sic|big|grandes/i.test(called))
    return BASICS.test(name) || BIG_OTHERS.test(name) || (isFirst && COMPOUNDS.test(name));
  // "The heavy ones" are big as well, and never just what a day begins with.
  if (/heavy|pesad/i.test(called) && (BASICS.test(name) || BIG_OTHERS.test(name))) return true;
  return /compound|compuest|multi/i.test(called)
    ? COMPOUNDS.test(name)
    : MAIN_NAMES.some((main) => isCalled(name, main));
}
