import type { Translate } from '../../localization/phrase.ts';
import type { CanonicalProgram, ImportedDay } from './CanonicalProgram.ts';

/** What a plan and its only day say, each line once. */
export const describeSingleWorkout = (
  { programDescription }: Pick<CanonicalProgram, 'programDescription'>,
  day: ImportedDay | undefined,
): string | null =>
  [...new Set([programDescription, day?.workoutDescription].flatMap((said) => said?.split('\n') ?? []))].join(
    '\n',
  ) || null;

/** What the only workout of a plan is called. "Day 1" is no name that anybody gave it. */
export function nameSingleWorkout(
  { programTitle }: Pick<CanonicalProgram, 'programTitle'>,
  day: ImportedDay | undefined,
  t: Translate,
): string {
  const isNamed = day && day.workoutTitle !== `Day ${day.dayNumber}`;
  return programTitle || (isNamed && day.workoutTitle) || t('Imported Workout');
}
