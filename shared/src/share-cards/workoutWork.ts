import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { muscleCodeToSectionsMap } from '../muscles/muscleSections.ts';
import type { Workout } from '../workout/Workout.ts';
import { isCountableWorkoutExercise } from '../workout/workoutDataTypes.ts';

/** The exercises that a card may speak of: each once, and only with sets. */
export function getPickerExercises({ workoutData = [] }: Workout): WorkoutDataEntry[] {
  const codes = new Set<string>();
  return workoutData.filter((entry) => {
    const code = entry.exerciseCode ?? '';
    if (!isCountableWorkoutExercise(entry) || !entry.exerciseData?.length || codes.has(code)) return false;
    codes.add(code);
    return true;
  });
}

interface ActiveMuscle {
  muscleCode: string;
  isPrimary?: boolean;
}

/** Which muscle colours each section of the body map. Those that do the work go before those that help. */
export function buildActiveSections<Muscle extends ActiveMuscle>(
  muscles: readonly Muscle[],
): Map<string, Muscle> {
  const sections = new Map<string, Muscle>();
  for (const muscle of muscles) {
    for (const section of sectionsOf(muscle.muscleCode)) {
      const current = sections.get(section);
      if (!current || (muscle.isPrimary && !current.isPrimary)) sections.set(section, muscle);
    }
  }
  return sections;
}

const sectionsOf = (muscleCode: string): readonly string[] =>
  Object.hasOwn(muscleCodeToSectionsMap, muscleCode)
    ? muscleCodeToSectionsMap[muscleCode as keyof typeof muscleCodeToSectionsMap]
    : [];
