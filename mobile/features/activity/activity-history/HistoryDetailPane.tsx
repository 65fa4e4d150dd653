import type { HistoryEntry } from '@corvanta/shared/src/activity/historyEntries';
import { lazy, Suspense } from 'react';
import { DetailHost } from '#/shell/workspace-shell/DetailHost';

// A phone has no room for them.
const WorkoutDetailView = lazy(async () => ({
  default: (await import('#/features/training/workout-detail/WorkoutDetailView')).WorkoutDetailView,
}));
const ActivityPostView = lazy(async () => ({
  default: (await import('../activity-post/ActivityPostView')).ActivityPostView,
}));

/** The page of an entry, beside the list. */
export const HistoryDetailPane = ({ entry }: { entry: HistoryEntry }) => (
  <Suspense fallback={null}>
    <DetailHost
      render={() =>
        entry.kind === 'workout' ? (
          <WorkoutDetailView
            key={entry.key}
            workoutId={entry.workout.workoutId ?? ''}
            preview={entry.workout}
            isPane
          />
        ) : (
          <ActivityPostView
            key={entry.key}
            fitnessActivityId={entry.past.activity.fitnessActivityId}
            isPane
          />
        )
      }
    />
  </Suspense>
);
