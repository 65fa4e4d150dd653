import type { BenchJob } from '../../../scripts/benchJob.ts';
import type { Workout } from '../training/workout/Workout.ts';
import type { FeedItem } from './FeedItem.ts';
import { workoutToFeedItem } from './feedItems.ts';
import { buildLocalWorkoutFeedOverlay, mergeOptimisticWorkoutFeedRows } from './feedOverlay.ts';

const NOW = Date.UTC(2026, 4, 20);
const HOUR = 3_600_000;
const PAGES = 30;
const PAGE_SIZE = 20;

const toWorkout = (index: number): Workout => ({
  workoutId: String(index),
  workoutType: 'Log',
  workoutLogEndedAt: new Date(NOW - index * HOUR).toISOString(),
  updatedAt: new Date(NOW - index * HOUR).toISOString(),
});

/** A page more, below all that somebody has scrolled through already. */
function slowestPage(): number {
  const own = Array.from({ length: PAGE_SIZE }, (_, index) => ({
    workout: toWorkout(index * 3),
    localSyncStatus: 'synced' as const,
    isDirty: false,
  }));
  const items: FeedItem[] = [];
  const times: number[] = [];
  for (let page = 0; page < PAGES; page += 1) {
    for (let row = 0; row < PAGE_SIZE; row += 1) {
      items.push(workoutToFeedItem(toWorkout(page * PAGE_SIZE + row)));
    }
    const started = performance.now();
    const overlay = buildLocalWorkoutFeedOverlay(own, 'all', null);
    mergeOptimisticWorkoutFeedRows(items, overlay, { nowMs: NOW });
    times.push(performance.now() - started);
  }
  // The first one brings the code along.
  return Math.max(...times.slice(1));
}

export const jobs: BenchJob[] = [
  {
    name: 'a further page of the feed is merged after 600 cards, in ms',
    atMost: 16,
    run: () => Promise.resolve(slowestPage()),
  },
];
