import { type ComponentRef, memo, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { useTabBarPadding } from '#/components/tab-bar/useTabBarClearance';
import { useKeyboardAwareScroll } from '#/features/amount-keyboard/useKeyboardAwareScroll';
import { WorkoutExerciseCard } from '#/features/set-table/WorkoutExerciseCard';
import { useStorePart } from '#/hooks/useStorePart';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { workoutViewStore } from '../activeWorkoutStore';
import { useEntryKeys } from '../WorkoutEntries';
import { setEntryCollapsed } from '../workoutActions';
import { useEffortScale } from './useEffortScale';
import { WorkoutTitle } from './WorkoutTitle';

/** Room at the end for the rest bar. */
const REST_BAR_CLEARANCE = 96;

/** The exercises one under another. */
export function WorkoutList({ onAddExercises }: { onAddExercises: () => void }) {
  const { t } = useLocalization();
  const paddingBottom = useTabBarPadding(REST_BAR_CLEARANCE);
  const entryKeys = useEntryKeys();
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const { onScroll } = useKeyboardAwareScroll(scroll);
  const isEmpty = entryKeys.length === 0;
  return (
    <ScrollView
      ref={scroll}
      onScroll={onScroll}
      scrollEventThrottle={32}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.content, { paddingBottom }]}
    >
      <WorkoutTitle />
      {isEmpty && (
        <EmptyState
          icon="barbell-outline"
          title={t('What are you training?')}
          message={t('Add your first exercise and log it set by set.')}
        />
      )}
      {entryKeys.map((entryKey, index) => (
        <ExerciseItem
          key={entryKey}
          entryKey={entryKey}
          index={index}
          isLast={index === entryKeys.length - 1}
        />
      ))}
      <Button
        title={t('Add exercises')}
        icon="add"
        size="lg"
        variant={isEmpty ? 'primary' : 'secondary'}
        onPress={onAddExercises}
      />
    </ScrollView>
  );
}

interface ExerciseItemProps {
  entryKey: string;
  index: number;
  isLast: boolean;
}

const ExerciseItem = memo(function ExerciseItem({ entryKey, index, isLast }: ExerciseItemProps) {
  const { measurementSystem } = useAuth();
  const [effortScale, setEffortScale] = useEffortScale();
  const isCollapsed = useStorePart(workoutViewStore, ({ collapsed }) => collapsed[entryKey] ?? false);
  return (
    <WorkoutExerciseCard
      entryKey={entryKey}
      measurementSystem={measurementSystem}
      keyboardGroupOrder={index}
      isFirst={index === 0}
      isLast={isLast}
      isCollapsed={isCollapsed}
      onCollapsedChange={(next) => setEntryCollapsed(entryKey, next)}
      effortScale={effortScale}
      onEffortScaleChange={setEffortScale}
    />
  );
});

const styles = StyleSheet.create({ content: { paddingHorizontal: 12, paddingTop: 8, gap: 12 } });
