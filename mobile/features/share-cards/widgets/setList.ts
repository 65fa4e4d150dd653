import { exerciseName, phrase } from '@corvanta/shared/src/localization/phrase';
import type { CardContext } from '@corvanta/shared/src/share-cards/CardContext';
import { getPickerExercises } from '@corvanta/shared/src/share-cards/data/workoutWork';
import { clockText } from '@corvanta/shared/src/units/formatDuration';

interface SetListRow {
  name: string;
  result: string;
}

/** Between a kilometre and a mile. */
const BETWEEN_UNITS_M = 1300;

/**
 * A session piece by piece: the exercises of a workout, or the kilometres of a way. Where there are more than so many, the
 * last row says how many are missing.
 */
export function setList(card: CardContext, most: number): SetListRow[] {
  const rows = listAll(card);
  if (rows.length <= most) return rows;
  const count = rows.length - most + 1;
  return [...rows.slice(0, most - 1), { name: card.t(phrase('And {count} more', { count })), result: '' }];
}

function listAll({ activity, workout, t }: CardContext): SetListRow[] {
  if (activity) {
    return (activity.splits ?? []).map(({ distanceMeters, seconds }, index) => ({
      name: `${distanceMeters > BETWEEN_UNITS_M ? 'MI' : 'KM'} ${index + 1}`,
      result: clockText(Math.round(seconds)),
    }));
  }
  return getPickerExercises(workout).map((entry) => ({
    name: t(exerciseName(entry.exerciseName ?? '')),
    result: `× ${entry.exerciseData?.length ?? 0}`,
  }));
}
