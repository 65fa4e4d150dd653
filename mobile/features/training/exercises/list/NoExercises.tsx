/*
 * Explains an empty exercise list by checking the causes in order: the first sync still runs, the
 * device holds no exercises, a filter matches none, or a search finds none. Just the last case
 * offers to create an exercise.
 */
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { EmptyState } from '#/components/kit/EmptyState';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExerciseCacheStatus } from '#/features/training/exercise-cache/useExerciseCacheStatus';

interface NoExercisesProps {
  search: string;
  onCreate: () => void;
}

/** Why a list of exercises is empty, and what helps. */
export function NoExercises({ search, onCreate }: NoExercisesProps) {
  const { t } = useLocalization();
  const { hasData, isSyncing } = useExerciseCacheStatus();
  // A sync over existing data doesn't count here, as the list is then empty for another reason.
  if (isSyncing && !hasData) return <LoadingSpinner text={t('Bringing in the exercises…')} />;
  if (!hasData) {
    return (
      <EmptyState
        icon="cloud-download-outline"
        title={t('No exercises yet')}
        message={t('They arrive by themselves as soon as you are online.')}
      />
    );
  }
  // Without a search text the filters are what is left to blame.
  if (!search) {
    return <EmptyState icon="barbell-outline" title={t('Nothing here')} message={t('Try another filter.')} />;
  }
  return (
    <EmptyState
      icon="search-outline"
      title={t('Nothing found for “{search}”', { search })}
      message={t('Check the spelling, or add it as an exercise of your own.')}
      actionLabel={t('Create exercise')}
      actionIcon="add"
      onAction={onCreate}
    />
  );
}
