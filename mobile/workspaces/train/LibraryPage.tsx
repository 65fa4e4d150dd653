import { ProgramDetailView } from '#/features/training/programs/ProgramDetailView';
import { WorkoutDetailView } from '#/features/training/workout-detail/WorkoutDetailView';
import type { LibraryItem } from './libraryItems';

/** The page of what is chosen in the library, beside the list. */
export const LibraryPage = ({ item: { kind, id } }: { item: LibraryItem }) =>
  kind === 'program' ? (
    <ProgramDetailView key={id} programId={id} isPane />
  ) : (
    <WorkoutDetailView key={id} workoutId={id} isPane />
  );
