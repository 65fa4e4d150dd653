import { TileGrid } from '../lists/TileGrid';
import { WorkoutCardBones } from './WorkoutCardBones';

const DELAYS = [0, 100, 200];

/** Placeholders while a list of workouts is being loaded. */
export const WorkoutListBones = () => (
  <TileGrid leastWidth={300}>
    {DELAYS.map((delay) => (
      <WorkoutCardBones key={delay} delay={delay} />
    ))}
  </TileGrid>
);
