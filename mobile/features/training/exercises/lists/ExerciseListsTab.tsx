/*
 * Switches between the overview of the person's exercise lists and one open list. The outer
 * component holds which list is open and whether the name sheet is showing; the inner one loads
 * the lists and chooses what to draw. Creating starts with the sheet, whose name goes to
 * useCreateList, and that hook is given setOpenId to open a list with. The picking props pass
 * through both untouched, down to the open list.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { NamePromptSheet } from '#/components/inputs/NamePromptSheet';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { spacing } from '#/components/type/tokens';
import { useGetCreatorExerciseLists } from '#/lib/api/hooks/useGetCreatorExerciseLists.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ListSummaryCard } from './ListSummaryCard';
import { type ListPicking, OpenExerciseList } from './OpenExerciseList';
import { useCreateList } from './useCreateList';

/** The person's own lists of exercises, to pick from and to put together. */
export function ExerciseListsTab(picking: ListPicking) {
  const { t } = useLocalization();
  const [isNaming, setNaming] = useState(false);
  // Just the id is kept. The list itself is looked up in the latest answer, so it shows current
  // data.
  const [openId, setOpenId] = useState<string>();
  const { isCreating, newId, create } = useCreateList(setOpenId);
  return (
    <>
      <Lists
        {...picking}
        {...{ openId, newId, isCreating }}
        onOpen={setOpenId}
        onCreate={() => setNaming(true)}
      />
      <NamePromptSheet
        visible={isNaming}
        title={t('New list')}
        placeholder={t('Leg day, Travel …')}
        onClose={() => setNaming(false)}
        onSubmit={create}
      />
    </>
  );
}

interface ListsProps extends ListPicking {
  openId: string | undefined;
  /** The list that was just made. It is there to be filled. */
  newId: string | undefined;
  /**
   * Puts the button in its loading state, or shows a spinner when there are no lists yet.
   */
  isCreating: boolean;
  onOpen: (listId: string | undefined) => void;
  onCreate: () => void;
}

function Lists({ openId, newId, isCreating, onOpen, onCreate, ...picking }: ListsProps) {
  const { t } = useLocalization();
  const { data: answer, error, isLoading, mutate } = useGetCreatorExerciseLists();
  const lists = answer?.data ?? [];
  // Undefined while nothing is open, and also when the answer doesn't hold the id, for instance
  // because the list is gone. The overview is shown then.
  const openList = lists.find((list) => list.exerciseListId === openId);

  // The key gives each list a fresh component, so no state carries over from one to another.
  if (openList) {
    return (
      <OpenExerciseList
        key={openList.exerciseListId}
        summary={openList}
        isNew={openId === newId}
        onClose={() => onOpen(undefined)}
        {...picking}
      />
    );
  }
  // Comes before the checks for loading and errors, so lists that are already here stay visible
  // when a later read fails.
  if (lists.length > 0) {
    return (
      <ScrollView contentContainerStyle={styles.lists}>
        {lists.map((list) => (
          <ListSummaryCard
            key={list.exerciseListId}
            list={list}
            onPress={() => onOpen(list.exerciseListId)}
          />
        ))}
        <Button
          title={t('New list')}
          icon="add"
          variant="secondary"
          loading={isCreating}
          onPress={onCreate}
        />
      </ScrollView>
    );
  }
  // The first list being made also counts as waiting, so the empty state doesn't offer to create
  // one again.
  if (isLoading || isCreating) return <LoadingSpinner />;
  if (error) return <ErrorState title={t('Your lists could not be loaded')} onRetry={() => mutate()} />;
  return (
    <EmptyState
      icon="list-outline"
      title={t('No lists yet')}
      message={t('Gather the exercises that you do together, and add them in one go.')}
      actionLabel={t('New list')}
      actionIcon="add"
      onAction={onCreate}
    />
  );
}

const styles = StyleSheet.create({ lists: { padding: spacing.lg, gap: spacing.md } });
