import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { getCatalogue } from '../../exercises/catalogue.ts';
import { toCanonicalName } from './toCanonicalName.ts';
import { toUsualName } from './usualNames.ts';

const GEAR_IN_NAME =
  /(?<!\p{L})(?:barbell|dumbbell|kettlebell|bodyweight|cable|machine|(?:resistance\s+)?band|standing)(?!\p{L}|-assisted)/giu;

/** "Barbell Squat" and "Single-Arm Cable Row" without what they are done with. */
export const withoutGear = (name: string): string =>
  name.replaceAll(GEAR_IN_NAME, ' ').replaceAll(/\s+/g, ' ').trim() || name;

/** "Dumbbell bent-over row" and "bent-over dumbbell row" are one name. */
const toKey = (name: string) => toCanonicalName(name).split(' ').toSorted().join(' ');

let called: ReadonlyMap<string, Exercise> | undefined;

/** The catalogue's exercise of exactly this name. For "rows" and "swings" it is the most common one. */
export function findCalled(written: string | null | undefined): Exercise | undefined {
  called ??= readNames();
  const name = written ?? '';
  // "DB bench" is a press.
  const whole = name.replace(/(?<=\s)bench$/i, 'bench press');
  return called.get(toKey(toUsualName(name) ?? whole));
}

/** What an exercise needs. Of each list one thing will do. */
export const listGear = (name: string | null | undefined): readonly (readonly string[])[] =>
  findCalled(name)?.exerciseEquipment?.required ?? [];
/** Whether it is done with such gear, or may be. */
export const mayNeed = (name: string | null | undefined, code: RegExp): boolean =>
  listGear(name).some((alike) => alike.some((one) => code.test(one)));
/** Whether nothing else will do. */
export const needs = (name: string | null | undefined, code: string): boolean =>
  listGear(name).some((alike) => alike.length === 1 && alike[0] === code);

function readNames(): ReadonlyMap<string, Exercise> {
  const names = [...getCatalogue().values()].flatMap((exercise) =>
    [exercise, ...(exercise.exerciseTranslations ?? [])].map(({ exerciseName }) => ({
      exerciseName,
      exercise,
    })),
  );
  const bare = names.map(({ exerciseName, exercise }) => ({
    exerciseName: withoutGear(exerciseName),
    exercise,
  }));
  // Of one name the first counts, and the catalogue begins with the most common.
  return new Map(
    [...names, ...bare].toReversed().map(({ exerciseName, exercise }) => [toKey(exerciseName), exercise]),
  );
}
