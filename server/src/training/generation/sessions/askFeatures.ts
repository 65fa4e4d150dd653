import type { UserPrivateMeta } from '@corvanta/shared/src/account/UserInfo';
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { getCatalogue } from '../../exercises/catalogue.ts';
import { readWishes } from '../../../understanding/readWishes.ts';
import { toTextFeatures } from '../../../understanding/textFeatures.ts';
import { BAND_NAME, readDescription } from '../words/readDescription.ts';
import { findNamedExercises, withoutNames } from '../words/findNamedExercises.ts';
import { readGear } from '../words/readGear.ts';
import { readMinutes } from '../words/readMinutes.ts';
import { readParts, takeOutRefusedMuscles } from '../words/readParts.ts';
import { toKnownWords } from '../words/toKnownWords.ts';
import type { Ask } from './Session.ts';

/** Minutes, by which a short session differs from a long one. */
const LENGTHS = [12, 22, 32, 42, 55, 75];
/** Whoever names more has a gym, but for something. */
const MANY_PIECES = 12;

const [EARLY_AGE, LATE_AGE] = [17, 60];
const ageOf = ({ age }: UserPrivateMeta) =>
  !age ? 'grown' : age >= LATE_AGE ? 'old' : age <= EARLY_AGE ? 'young' : 'grown';

/** What is understood of somebody's words. */
export interface Heard {
  injuries: readonly string[];
  /** "Dumbbells and a bench", whatever they were called, and nothing for a gym. */
  gear: readonly string[];
  /** "Sweat", "quiet", "gym" */
  wishes: readonly string[];
  /** How long they have, where they say so. */
  minutes: number | null;
  features: string[];
}

/** "Loose weight" has nothing to do with what is tight. */
const MEANS_LOSE =
  /\b(l)oos(e|ing)(?= (?:(?:some|my|this|the|a bit of|\d+) )?(?:\w+ )?(?:weight|fat|belly|gut|kilos?|kgs?|lbs?|pounds?|inch\w*)\b)/gi;

/** Who did yoga this morning is like nobody who wants to do it now. */
const HAD_CLASS =
  /\b(?:did|had|went to)(?: \w+)? (?:yoga|pilates|stretching|zumba|spin(?:ning)?)(?: class)? (?:this morning|yesterday|earlier(?: today)?|last night)\b/gi;

let exercises: readonly Exercise[] | undefined;

/** "A chest infection" has nothing to do with bench presses. */
const ILL_CHEST = /\bchest (?=infection|cold|cough)/gi;

/** What was written, in both languages, and what is understood of it. */
export function hearAsk({ text: written, person }: Ask): Heard {
  const text = written
    .replace(MEANS_LOSE, '$1os$2')
    .replace(HAD_CLASS, ' ')
    .replace(ILL_CHEST, '')
    .replace(BAND_NAME, 'resistance ');
  const { prompt, sore } = readDescription(text);
  const said = toKnownWords(sore.rest);
  const { text: asked, refused } = takeOutRefusedMuscles(said);
  const { split, buckets, muscleGroups } = readParts(asked, refused);
  const minutes = readMinutes(asked);
  exercises ??= [...getCatalogue().values()];
  // "Hurts when I bench" tells of no furniture.
  const lifted = findNamedExercises(said, exercises).filter(({ words }) => words.endsWith('bench'));
  const { gymChoice, customEquipment = [] } = readGear(withoutNames(said, lifted), [], exercises);
  const features = [
    ...toTextFeatures(text),
    ...toTextFeatures(prompt),
    ...toTextFeatures(sore.rest).map((one) => `=${one}`),
    ...sore.injuries.map((one) => `hurts ${one}`),
    ...[split ?? [], buckets, muscleGroups].flat().map((one) => `trains ${one}`),
    ...refused.map((one) => `spares ${one}`),
    ...(minutes ? LENGTHS.map((length) => `${minutes > length ? 'over' : 'under'} ${length}`) : []),
    ...(gymChoice ? [`at ${gymChoice}`] : []),
    ...(customEquipment.length < MANY_PIECES
      ? customEquipment.map((one) => `with ${one}`)
      : ['without something']),
    `is ${person.experienceLevel ?? 'Intermediate'}`,
    `is ${ageOf(person)}`,
    `is ${person.gender}`,
  ];
  return {
    injuries: sore.injuries,
    minutes: minutes ?? null,
    wishes: [...readWishes(text)],
    gear:
      gymChoice === 'gym' || customEquipment.length >= MANY_PIECES
        ? []
        : [gymChoice ?? [], customEquipment].flat(),
    features: [...new Set(features)],
  };
}
