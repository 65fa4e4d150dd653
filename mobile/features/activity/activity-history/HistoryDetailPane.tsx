import type { HistoryEntry } from '@corvanta/shared/src/activity/historyEntries';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { DuoPaneStack, useDuoPanePage } from '#/components/two-pane/DuoPaneStack';
import { spacing } from '#/components/type/tokens';
import { useLatest } from '#/hooks/useLatest';
import { PANE_COVER_HEIGHT } from '#/shell/chrome/panePage';
import { DetailHost } from '#/shell/workspace-shell/DetailHost';

// A phone has no room for them.
const WorkoutDetailView = createLazyPart(
  async () => (await import('#/features/training/workout-detail/WorkoutDetailView')).WorkoutDetailView,
  () => <PageSkeleton />,
);
const ActivityPostView = createLazyPart(
  async () => (await import('../activity-post/ActivityPostView')).ActivityPostView,
  () => <PageSkeleton />,
);

interface HistoryDetailPaneProps {
  /** Null while it is awaited, and after its page was swiped away. */
  entry: HistoryEntry | null;
  onPageGone: () => void;
}

/** The page of an entry, beside the list. */
export function HistoryDetailPane({ entry, onPageGone }: HistoryDetailPaneProps) {
  const [hasSettled, setSettled] = useState(false);
  return (
    <DetailHost
      render={() => (
        <DuoPaneStack
          enter="fade"
          pageKey={entry?.key}
          page={entry && <EntryPage entry={entry} onSettled={() => setSettled(true)} />}
          onPopped={onPageGone}
        >
          {!hasSettled && <PageSkeleton />}
        </DuoPaneStack>
      )}
    />
  );
}

function EntryPage({ entry, onSettled }: { entry: HistoryEntry; onSettled: () => void }) {
  const isSettled = useDuoPanePage()?.settled ?? true;
  const latest = useLatest(onSettled);
  useEffect(() => {
    if (isSettled) latest.current();
  }, [isSettled, latest]);
  return entry.kind === 'workout' ? (
    <WorkoutDetailView workoutId={entry.workout.workoutId ?? ''} preview={entry.workout} isPane />
  ) : (
    <ActivityPostView fitnessActivityId={entry.past.activity.fitnessActivityId} isPane />
  );
}

const PageSkeleton = () => (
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
