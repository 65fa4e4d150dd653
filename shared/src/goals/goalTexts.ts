import type { GoalMeasurementTypeEnum } from '../api/valueSets/goalMeasurementTypeEnum.generated.ts';
import { type Phrase, phrase, phraseFromData } from '../localization/phrase.ts';
import { roundTo } from '../units/numberText.ts';
import { addDaysYmd, parseYmd, todayIso } from '../utils/localDay.ts';

/** What people count, when there is one of it. */
export const SINGULARS: Readonly<Record<string, string>> = {
  glasses: 'glass',
  cups: 'cup',
  bottles: 'bottle',
  pages: 'page',
  chapters: 'chapter',
  books: 'book',
  minutes: 'minute',
  hours: 'hour',
  steps: 'step',
  times: 'time',
  sessions: 'session',
  workouts: 'workout',
  runs: 'run',
  rides: 'ride',
  walks: 'walk',
  meals: 'meal',
  servings: 'serving',
  portions: 'portion',
  vegetables: 'vegetable',
  fruits: 'fruit',
  pushups: 'pushup',
  'push-ups': 'push-up',
  squats: 'squat',
  reps: 'rep',
  sets: 'set',
  days: 'day',
  words: 'word',
  lessons: 'lesson',
  calls: 'call',
  breaths: 'breath',
  kilometers: 'kilometer',
  miles: 'mile',
};

/** The unit word after a count, which the person typed. */
export const goalUnitFor = (count: number, unit: string): string =>
  count === 1 ? (SINGULARS[unit.toLowerCase()] ?? unit) : unit;

/** A value of a goal as people read it: "7/10", "1m 30s", "1 glass". */
export function formatGoalValue(type: GoalMeasurementTypeEnum, value: number, unit?: string | null): Phrase {
  if (type === 'STAR_RATING') return phrase('{value}/10', { value: roundTo(value, 1) });
  if (type === 'COUNTDOWN_TIMER') return formatTimerDuration(value);
  const count = roundTo(value, 1);
  return unit
    ? phrase('{count} {unit}', { count, unit: phraseFromData(goalUnitFor(count, unit)) })
    : phrase('{count}', { count });
}

export function formatTimerDuration(value: number): Phrase {
  const all = Math.max(0, Math.round(value));
  const [minutes, seconds] = [Math.floor(all / 60), all % 60];
  if (minutes === 0) return phrase('{seconds}s', { seconds });
  return seconds === 0
    ? phrase('{minutes} min', { minutes })
    : phrase('{minutes}m {seconds}s', { minutes, seconds });
}

/** A day seen from today. Other days than its neighbours are written out by `dayText`. */
export function friendlyDayLabel(day: string, dayText: (date: Date) => string, today = todayIso()): Phrase {
  if (day === today) return phrase('Today');
  if (day === addDaysYmd(today, -1)) return phrase('Yesterday');
  if (day === addDaysYmd(today, 1)) return phrase('Tomorrow');
  return phraseFromData(dayText(parseYmd(day)));
}
