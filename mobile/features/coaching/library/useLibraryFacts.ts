import { ASSIGNMENT_KIND_META } from '@corvanta/shared/src/coaching/coachingCopy';
import type { CoachingLibraryItem } from '@corvanta/shared/src/coaching/CoachingRecords';
import { useLocalization } from '#/lib/localization/useLocalization';

/** "Program · 8 weeks" */
export function useLibraryFacts({ kind, weekCount, dayCount, description }: CoachingLibraryItem): string {
  const { t } = useLocalization();
  const length = weekCount
    ? weekCount === 1
      ? t('1 week')
      : t('{count} weeks', { count: weekCount })
    : dayCount && (dayCount === 1 ? t('1 day') : t('{count} days', { count: dayCount }));
  return [t(ASSIGNMENT_KIND_META[kind].label), length || description].filter(Boolean).join(' · ');
}
