import { type Phrase, phrase, phraseFromData } from '../localization/phrase.ts';
import { MUSCLE_GROUPS } from '../muscles/muscleGroups.table.ts';
import { roundTo } from '../units/numberText.ts';
import { OTHER_MUSCLE_GROUP_CODE } from './muscleTargets.ts';

export function muscleGroupDisplayName(muscleGroupCode: string): Phrase {
  if (muscleGroupCode === OTHER_MUSCLE_GROUP_CODE) return phrase('Other');
  const group = MUSCLE_GROUPS.find((row) => row.muscleGroupCode === muscleGroupCode);
  const name = group?.muscleGroupName.replace(/\s*\(.*\)/, '');
  return phraseFromData(name || muscleGroupCode, 'muscle');
}

/** "3" or "2.5". */
export const formatWeightedSets = (sets: number) => String(roundTo(sets, 1));
