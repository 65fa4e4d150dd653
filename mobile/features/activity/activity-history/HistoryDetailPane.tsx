import type { HistoryEntry } from '@corvanta/shared/src/activity/historyEntries';
import { StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { spacing } from '#/components/type/tokens';
import { PANE_COVER_HEIGHT } from '#/shell/chrome/panePage';
import { DetailHost } from '#/shell/workspace-shell/DetailHost';

// A phone has no room for them.
const WorkoutDetailView = createLazyPart(
  async () => (await import('#/features/training/workout-detail/WorkoutDetailView')).WorkoutDetailView,
  () => <PageBones />,
);
const ActivityPostView = createLazyPart(
  async () => (await import('../activity-post/ActivityPostView')).ActivityPostView,
  () => <PageBones />,
);

/** The page of an entry, beside the list. Without one it is still to come. */
export const HistoryDetailPane = ({ entry }: { entry: HistoryEntry | null }) => (
  <DetailHost render={() => (entry ? <EntryPage entry={entry} /> : <PageBones />)} />
);

const EntryPage = ({ entry }: { entry: HistoryEntry }) =>
  entry.kind === 'workout' ? (
    <WorkoutDetailView
      key={entry.key}
      workoutId={entry.workout.workoutId ?? ''}
      preview={entry.workout}
      isPane
    />
  ) : (
    <ActivityPostView key={entry.key} fitnessActivityId={entry.past.activity.fitnessActivityId} isPane />
  );

const PageBones = () => (
  <View style={styles.page}>
    <Bone height={PANE_COVER_HEIGHT} borderRadius={20} />
    <Bone width="62%" height={24} delay={120} />
    <Bone width="38%" height={13} delay={240} />
    <Bone height={96} borderRadius={16} delay={360} />
  </View>
);

const styles = StyleSheet.create({
  page: { paddingTop: spacing.md, paddingHorizontal: spacing.lg, gap: spacing.lg },
});
