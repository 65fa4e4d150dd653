import { TileGrid } from '../lists/TileGrid';
import { WorkoutCardSkeleton } from './WorkoutCardSkeleton';

const DELAYS = [0, 100, 200];

/** Placeholders while a list of workouts is being loaded. */
export const WorkoutListSkeleton = () => (
  <TileGrid leastWidth={300}>
    {DELAYS.map((delay) => (
      <WorkoutCardSkeleton key={delay} delay={delay} />
    ))}
  </TileGrid>
);
