/*
 * Turns muscle group codes and weighted set counts into short texts for people.
 */
import { type Phrase, phrase, phraseFromData } from '../../localization/phrase.ts';
import { muscleGroupOf } from '../../body/muscles/muscleGroups.ts';
import { roundTo } from '../../units/numberText.ts';
import { OTHER_MUSCLE_GROUP_CODE } from './muscleTargets.ts';

export function muscleGroupDisplayName(muscleGroupCode: string): Phrase {
  if (muscleGroupCode === OTHER_MUSCLE_GROUP_CODE) return phrase('Other');
  const group = muscleGroupOf(muscleGroupCode);
  // An unknown code, or a name that is nothing but parentheses, leaves an empty text, and the code
  // itself is shown instead.
  return phraseFromData(
    formatMuscleGroupShortName(group?.muscleGroupName ?? '') || muscleGroupCode,
    'muscle',
  );
}

/** Where the words before the muscle say nothing more. */
const SHORTER: Readonly<Record<string, string>> = {
  'hip abductors': 'Abductors',
  'hip adductors': 'Adductors',
};

/** The name without what stands in parentheses. */
export function formatMuscleGroupShortName(name: string): string {
  // The spaces around the parentheses go with them and one comes back, so the words on both sides
  // stay apart.
  const short = name.replaceAll(/\s*\([^)]*\)\s*/g, ' ').trim();
  return SHORTER[short.toLowerCase()] ?? short;
}

/** "3" or "2.5". */
export const formatWeightedSets = (sets: number) => String(roundTo(sets, 1));
