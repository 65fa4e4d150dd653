import { workoutExerciseDisplayName } from '@corvanta/shared/src/workout/workoutDataTypes';
import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { EmptyState } from '#/components/kit/EmptyState';
import { useTabBarPadding } from '#/components/tab-bar/useTabBarClearance';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExerciseEditor } from '../ExerciseEditor';
import { useEntry, useEntryKeys } from '../WorkoutEntries';
import { WorkoutTitle } from './WorkoutTitle';

/** The exercises one under another. */
export function WorkoutList({ onAddExercises }: { onAddExercises: () => void }) {
  const { t } = useLocalization();
  const paddingBottom = useTabBarPadding(96);
  const entryKeys = useEntryKeys();
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.content, { paddingBottom }]}
    >
      <WorkoutTitle />
      {entryKeys.length === 0 && (
        <EmptyState
          icon="barbell-outline"
          title={t('What are you training?')}
          message={t('Add your first exercise and log it set by set.')}
        />
      )}
      {entryKeys.map((entryKey) => (
        <EntryCard key={entryKey} entryKey={entryKey} />
      ))}
      <Button
        title={t('Add exercises')}
        icon="add"
        size="lg"
        variant={entryKeys.length === 0 ? 'primary' : 'secondary'}
        onPress={() => onAddExercises()}
      />
    </ScrollView>
  );
}

function EntryCard({ entryKey }: { entryKey: string }) {
  const entry = useEntry(entryKey);
  const editor = useExerciseEditor();
  if (!entry) return null;
  const next = entry.exerciseData?.find((set) => !set.setCompleted);
  return (
    <Card>
      <Text variant="h4">{workoutExerciseDisplayName(entry)}</Text>
      {next && (
        <Button
          title={`Set ${next.setNumber}`}
          onPress={() => editor?.handleToggleSetComplete(entryKey, next.setNumber ?? 0)}
        />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 16, paddingTop: 8, gap: 14 } });
