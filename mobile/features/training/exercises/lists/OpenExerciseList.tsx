import type { ExerciseListItem as Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { type ExerciseList, FIRST_LIST_ID } from '@corvanta/shared/src/training/exercises/ExerciseList';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { ScreenHeaderTextButton } from '#/components/header/ScreenHeaderButton';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useBackWithin } from '#/shell/navigation/useBackWithin';
import { AddToList } from './AddToList';
import { ListExerciseItem } from './ListExerciseItem';
import { useListChanges } from './useListChanges';

export interface ListPicking {
  /** Whether the picker has picked the exercise with this code. */
  isSelected: (exerciseCode: string) => boolean;
  isInWorkout: (exerciseCode: string) => boolean;
  onSelectExercise: (exercise: Exercise) => void;
}

interface OpenExerciseListProps extends ListPicking {
  summary: ExerciseList;
  /** It was just made, and is still to be filled. */
  isNew: boolean;
  onClose: () => void;
}

/** One list: its exercises to pick from, and on request a way to change them. */
export function OpenExerciseList({ summary, isNew, onClose, ...picking }: OpenExerciseListProps) {
  const { t } = useLocalization();
  const [isEditing, setEditing] = useState(isNew);
  const [isAsking, setAsking] = useState(false);
  const { list, busyCode, add, remove, deleteList } = useListChanges(summary, onClose);
  useBackWithin(onClose);
  const items = (list.exerciseListItems ?? [])
    .toSorted((a, b) => a.displayOrder - b.displayOrder)
    .flatMap(({ exercise }) => (exercise?.exerciseCode ? [exercise] : []));

  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      <View style={styles.title}>
        <IconHitboxButton accessibilityLabel={t('All lists')} onPress={onClose}>
          <Icon name="chevron-back" />
        </IconHitboxButton>
        <Text variant="h3" style={styles.name}>
          {list.exerciseListName}
        </Text>
        <ScreenHeaderTextButton
          label={t(isEditing ? 'Done' : 'Edit')}
          onPress={() => setEditing(!isEditing)}
        />
      </View>
      <SectionTitle title={t('Exercises in List')} />
      {items.length === 0 ? (
        <Card>
          <Text variant="label">{t('No exercises yet')}</Text>
          <Text color="textSecondary">{t('Tap Edit to add exercises to this list.')}</Text>
        </Card>
      ) : (
        <Card padding="py-1">
          {items.map((exercise) => (
            <ListExerciseItem
              key={exercise.exerciseCode}
              exercise={exercise}
              isSelected={picking.isSelected(exercise.exerciseCode)}
              isInWorkout={!isEditing && picking.isInWorkout(exercise.exerciseCode)}
              isBusy={busyCode === exercise.exerciseCode}
              onPress={() => picking.onSelectExercise(exercise)}
              onRemove={isEditing ? () => remove(exercise.exerciseCode) : undefined}
            />
          ))}
        </Card>
      )}
      {isEditing && (
        <AddToList
          codesInList={items.map(({ exerciseCode }) => exerciseCode)}
          busyCode={busyCode}
          onAdd={add}
        />
      )}
      {isEditing && list.exerciseListId !== FIRST_LIST_ID && (
        <Button
          title={t('Delete this list')}
          icon="trash-outline"
          variant="secondary"
          onPress={() => setAsking(true)}
        />
      )}
      <ConfirmDialog
        open={isAsking}
        title={t('Delete this list?')}
        description={t('The exercises themselves stay in the catalogue.')}
        confirmText={t('Delete')}
        destructive
        onClose={() => setAsking(false)}
        onConfirm={() => {
          setAsking(false);
          deleteList();
        }}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { padding: spacing.lg, gap: spacing.md },
  title: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flex: 1 },
});
