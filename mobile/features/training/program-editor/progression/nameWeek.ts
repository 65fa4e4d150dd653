import type { Translate } from '@corvanta/shared/src/localization/phrase';
import type { ProgressionOccurrence } from '@corvanta/shared/src/training/programs/progression/progressionOccurrences';

/** "Week 4", with the author's name for it: "Week 4 · Deload". */
export const nameWeek = (
  { weekNumber, weekLabel }: Pick<ProgressionOccurrence, 'weekNumber' | 'weekLabel'>,
  t: Translate,
) => [t('Week {week}', { week: weekNumber }), weekLabel].filter(Boolean).join(' · ');
