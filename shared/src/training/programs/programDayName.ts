import { type Phrase, phrase, type Translate } from '../../localization/phrase.ts';
import type { ProgramDayType, Workout } from '../workout/Workout.ts';
import { isWorkoutProgramDay } from './programDays.ts';

const NAMES: Record<ProgramDayType, Phrase> = {
  Workout: phrase('Workout'),
  Rest: phrase('Rest'),
  Empty: phrase('Free day'),
  Cardio: phrase('Cardio'),
  ActiveRecovery: phrase('Active recovery'),
};

/** What a day of a program is, in a word. */
export const programDayKind = (day: Workout, t: Translate): string => {
  const type = day.programDayType ?? (isWorkoutProgramDay(day) ? 'Workout' : 'Rest');
  return NAMES[type] ? t(NAMES[type]) : type;
};

/** The day's title, or what it is. Rest days are stored with an English title that nobody has written. */
export function programDayName(day: Workout, t: Translate): string {
  const title = day.workoutTitle?.trim();
  return !title || (title === 'Rest' && !isWorkoutProgramDay(day)) ? programDayKind(day, t) : title;
}
