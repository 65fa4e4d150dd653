import { WEEKDAY_NAMES } from '@corvanta/shared/src/training-stats/archetypes';
import { useLocalization } from '#/lib/localization/useLocalization';

/** What a new workout is called: people think of a program's first day as their Monday. */
export function useProposedName(dayNumber: number): string {
  const { t } = useLocalization();
  const weekday = WEEKDAY_NAMES[(dayNumber - 1) % WEEKDAY_NAMES.length];
  return t('{weekday} Workout', { weekday: weekday ? t(weekday) : '' });
}
