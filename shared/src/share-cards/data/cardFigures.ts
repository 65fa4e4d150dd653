import { buildActivityDetailStats, formatElevation } from '../../activity/activityStats.ts';
import { computeWorkoutDistanceKm } from '../../training/comparisons/comparisons.ts';
import { type Phrase, phrase } from '../../localization/phrase.ts';
import { formatMeasurementValue } from '../../training/measurements/formatMeasurement.ts';
import { formatDurationReadable } from '../../training/measurements/measurementDuration.ts';
import { wholeText } from '../../units/numberText.ts';
import { countPersonalRecords } from '../../training/workout-summary/workoutStatChips.ts';
import { doneSets } from '../../training/workout/sets/doneSets.ts';
import type { CardContext } from '../CardContext.ts';
import { formatVolumeNumber, volumeUnitLabel } from './figureTexts.ts';
import { getWorkoutTotals } from './workoutWork.ts';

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
    ...(climb >= 1 ? [{ ...formatElevation(climb, measurementSystem), label: phrase('Climb') }] : []),
    // Icons mark what only adds to the figures before it.
    ...secondary.filter(({ icon }) => !icon),
  ].filter(({ value }) => value !== '0:00');
}

function ofWorkout({ workout, measurementSystem }: CardContext): Stat[] {
  const { totalVolume, durationSeconds, totalSets, exerciseCount, totalReps } = getWorkoutTotals(workout);
  const distance = computeWorkoutDistanceKm(doneSets(workout.workoutData));
  const count = (value: number, one: Phrase, many: Phrase): Stat => ({
    label: value === 1 ? one : many,
    value: value > 0 ? wholeText(value) : undefined,
  });
  return [
    {
      label: phrase('Volume'),
      value: formatVolumeNumber(totalVolume, measurementSystem),
      unit: volumeUnitLabel(measurementSystem),
    },
    {
      label: phrase('Duration'),
      value: durationSeconds > 0 ? formatDurationReadable(durationSeconds) : undefined,
    },
    {
      label: phrase('Distance'),
      value: distance > 0 ? formatMeasurementValue(distance, 'DISTANCE', measurementSystem) : undefined,
    },
    count(totalSets, phrase('Set'), phrase('Sets')),
    count(exerciseCount, phrase('Exercise'), phrase('Exercises')),
    count(countPersonalRecords(workout), phrase('PR'), phrase('PRs')),
    count(totalReps, phrase('Rep'), phrase('Reps')),
  ];
}
