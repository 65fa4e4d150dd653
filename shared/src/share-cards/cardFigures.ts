import { buildActivityDetailStats, formatHeight } from '../activity/activityStats.ts';
import { type Phrase, phrase } from '../localization/phrase.ts';
import { wholeText } from '../units/numberText.ts';
import { workoutStatChips } from '../workout-summary/workoutStatChips.ts';
import type { CardContext } from './CardContext.ts';
import { workoutTotals } from './weeklyWorkoutStats.ts';

/** A number on a card, with its unit and its name in the reader's language. */
export interface CardFigure {
  label: string;
  value: string;
  unit: string;
}

interface Stat {
  label: Phrase;
  value?: string | undefined;
  unit?: string | Phrase | undefined;
}

/** What is said of a workout first. */
const WORKOUT_ORDER = ['volume', 'duration', 'distance', 'sets', 'exercises', 'prs'];

/** What was done, in numbers, the most telling first. Only what is known is there. */
export function cardFigures(card: CardContext): CardFigure[] {
  const stats = card.activity ? ofActivity(card) : ofWorkout(card);
  const say = (text: string | Phrase) => (typeof text === 'string' ? text : card.t(text));
  return stats.flatMap(({ label, value, unit = '' }) =>
    value ? { label: say(label), value, unit: say(unit) } : [],
  );
}

function ofActivity({ activity, measurementSystem }: CardContext): Stat[] {
  if (!activity) return [];
  const { primary, secondary } = buildActivityDetailStats(activity, measurementSystem);
  const climb = activity.elevationGainMeters ?? 0;
  return [
    ...primary,
    ...(climb >= 1 ? [{ ...formatHeight(climb, measurementSystem), label: phrase('Climb') }] : []),
    // Icons mark what only adds to the figures before it.
    ...secondary.filter(({ icon }) => !icon),
  ].filter(({ value }) => value !== '0:00');
}

function ofWorkout({ workout, measurementSystem }: CardContext): Stat[] {
  const chips = workoutStatChips(workout, measurementSystem, 0).filter(({ key }) =>
    WORKOUT_ORDER.includes(key),
  );
  const { reps } = workoutTotals(workout);
  return [
    ...chips.toSorted((a, b) => WORKOUT_ORDER.indexOf(a.key) - WORKOUT_ORDER.indexOf(b.key)),
    ...(reps > 0 ? [{ label: phrase('Reps'), value: wholeText(reps) }] : []),
  ];
}
