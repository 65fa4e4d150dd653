import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { EmptyState } from '#/components/kit/EmptyState';
import { spacing } from '#/components/type/tokens';
import { useGetCreatorExerciseLists } from '#/lib/api/hooks/useGetCreatorExerciseLists.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ListSummaryCard } from './ListSummaryCard';
import { type ListPicking, OpenExerciseList } from './OpenExerciseList';

/** The person's own lists of exercises, to pick from and to put together. */
export function ExerciseListsTab(picking: ListPicking) {
  const { t } = useLocalization();
  const { data: answer, error, isLoading, mutate } = useGetCreatorExerciseLists();
  const [openId, setOpenId] = useState<string>();
  const lists = answer?.data ?? [];
  const [onlyList] = lists;
  const openList = lists.length === 1 ? onlyList : lists.find((list) => list.exerciseListId === openId);

  if (openList) {
    return (
      <OpenExerciseList
        key={openList.exerciseListId}
        summary={openList}
        onClose={lists.length > 1 ? () => setOpenId(undefined) : undefined}
        {...picking}
      />
    );
  }
  if (lists.length > 0) {
    return (
      <ScrollView contentContainerStyle={styles.lists}>
        {lists.map((list) => (
          <ListSummaryCard
            key={list.exerciseListId}
            list={list}
            onPress={() => setOpenId(list.exerciseListId)}
          />
        ))}
      </ScrollView>
    );
  }
  if (isLoading) return <LoadingSpinner />;
  if (error) return <ErrorState title={t('Your lists could not be loaded')} onRetry={() => mutate()} />;
  return <EmptyState icon="list-outline" title={t('No lists yet')} />;
}

const styles = StyleSheet.create({ lists: { padding: spacing.lg, gap: spacing.md } });
