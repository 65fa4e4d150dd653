import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import type { ProgramDayType, Workout } from '@corvanta/shared/src/workout/Workout';
import { useLocalization } from '#/lib/localization/useLocalization';
import { DayRow } from './DayRow';

interface RestDayRowProps {
  day: Workout;
  dayIndex: number;
  isCompleted?: boolean;
  isCurrent?: boolean;
}

const LABELS: Partial<Record<ProgramDayType, Phrase>> = {
  Rest: phrase('Rest'),
  Empty: phrase('Free day'),
  Cardio: phrase('Cardio'),
  ActiveRecovery: phrase('Active recovery'),
};

/** A day of a program on which nobody lifts. */
export function RestDayRow({ day, dayIndex, isCompleted = false, isCurrent = false }: RestDayRowProps) {
  const { t } = useLocalization();
  const type = day.programDayType ?? 'Rest';
  const label = LABELS[type];
  const name = label ? t(label) : type;
  const title = day.workoutTitle?.trim() || name;
  return (
    <DayRow
      dayLabel={t('Day {n}', { n: day.dayNumber ?? dayIndex + 1 })}
      title={title}
      description={day.workoutDescription?.trim() || undefined}
      badge={type === 'ActiveRecovery' ? t('Recovery') : title === name ? undefined : name}
      {...{ isCompleted, isCurrent }}
    />
  );
}
