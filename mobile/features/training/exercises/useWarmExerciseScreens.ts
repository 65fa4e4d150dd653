import { useFetchAhead } from '#/hooks/useFetchAhead';

/** Exercises can be added and read about without a signal. */
export const useWarmExerciseScreens = (isDue = true) => useFetchAhead(fetchScreens, isDue);

const fetchScreens = () => Promise.all([import('./ExercisePickerScreen'), import('./ExerciseDetailScreen')]);
