/*
 * Prepares a program day without lifting for DayRow: it works out the label, title, description
 * and badge, and passes the two flags on.
 */
import { programDayKind, programDayName } from '@corvanta/shared/src/training/programs/programDayName';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { useLocalization } from '#/lib/localization/useLocalization';
import { DayRow } from './DayRow';

interface RestDayRowProps {
  day: Workout;
  dayIndex: number;
  isCompleted?: boolean;
  isCurrent?: boolean;
}

/** A day of a program on which nobody lifts. */
export function RestDayRow({ day, dayIndex, isCompleted = false, isCurrent = false }: RestDayRowProps) {
  const { t } = useLocalization();
  // The kind is the general name of the day, the title may be its own. When both are equal the
  // badge is dropped, so the same word does not stand twice.
  const kind = programDayKind(day, t);
  const title = programDayName(day, t);
  // A day without a number counts from its place: index 2 becomes day 3. A description of blanks
  // only is trimmed to nothing and left out.
  return (
    <DayRow
      dayLabel={t('Day {n}', { n: day.dayNumber ?? dayIndex + 1 })}
      title={title}
      description={day.workoutDescription?.trim() || undefined}
      badge={day.programDayType === 'ActiveRecovery' ? t('Recovery') : title === kind ? undefined : kind}
      {...{ isCompleted, isCurrent }}
    />
  );
}
