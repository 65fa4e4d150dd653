import type { UserPrivateMeta } from '@corvanta/shared/src/account/UserInfo';
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import type { ExercisePreferences } from '@corvanta/shared/src/training/optim/makeWorkout';
import type { OptimSplit } from '@corvanta/shared/src/training/optim/types';
import { USUAL_WISHES, type WorkoutWishes } from '@corvanta/shared/src/training/optim/workoutWishes';
import { codesOf, type PreferenceWords } from './toPreferences.ts';

/** What follows from the time, the equipment and the aim that somebody names: how many exercises, and with what. */
export const preferencesForWishes = (
  wishes: WorkoutWishes,
  { buckets, muscleGroups, wanted }: PreferenceWords,
  split: OptimSplit,
  exercises: readonly Exercise[],
  experience: UserPrivateMeta['experienceLevel'],
): Partial<ExercisePreferences> => ({
  focusExerciseCodes: muscleGroups.includes('GLUTES_AND_HIPS')
    ? codesOf(exercises).filter((code) => BRIDGE.test(code))
    : [],
  equipmentToUse: wishes.gymChoice === 'custom' ? toolsOf(wishes.customEquipment) : [],
  ...(experience === 'Beginner' &&
    split === 'fullBody' &&
    buckets.length === 0 &&
    countFirstLifts(wishes, wanted.length)),
  // Beside two that are wished for, the whole body needs legs, a press and a pull.
  ...(wanted.length === 2 &&
    split === 'fullBody' &&
    buckets.length === 0 &&
    wishes.grouping === 'straight' &&
    wishes.durationMinutes >= USUAL_WISHES.durationMinutes &&
    wishes.durationMinutes < AMPLE_MINUTES && { nonCoreCountOverride: wanted.length + LEAST_LIFTS }),
  ...(isShortCircuit(wishes) && { nonCoreCountOverride: STATIONS }),
  ...(isShortWithKettlebell(wishes) &&
    split === 'fullBody' &&
    buckets.length === 0 && { nonCoreCountOverride: STATIONS, coreCountOverride: 0 }),
});

/** Whoever begins gets strong or lean by a few lifts that are done often, and not by a bit of everything. */
const MINUTES_A_LIFT = { strength: 11, muscleTone: 9 };
const [LEAST_LIFTS, MOST_LIFTS] = [3, 7];
function countFirstLifts({ goal, grouping, durationMinutes }: WorkoutWishes, wanted: number) {
  if ((goal !== 'strength' && goal !== 'muscleTone') || grouping !== 'straight') return {};
  const count = Math.min(MOST_LIFTS, Math.round(durationMinutes / MINUTES_A_LIFT[goal]));
  return { nonCoreCountOverride: Math.max(wanted + LEAST_LIFTS, count) };
}

/** Nothing else trains the hips as much. */
const BRIDGE = /^(?:(?:BARBELL|DUMBBELL)\.)?(?:HIP\.THRUST|GLUTE\.BRIDGE)$/;

/** Whoever has no more than these would miss one that is never used. What only holds a person is used by the way. */
const MOST_TOOLS = 5;
const HOLDS_PEOPLE = /^(?:EXERCISE_MAT|TOWEL|CHAIR|SQUAT_RACK|PLYOMETRIC_BOX|.*_BENCH)$/;
function toolsOf(equipment: readonly string[]) {
  const tools = equipment.filter((code) => !HOLDS_PEOPLE.test(code));
  return tools.length <= MOST_TOOLS ? tools : [];
}

/** Two exercises are no circuit, however short it is. */
const STATIONS = 4;
const isShortCircuit = ({ grouping, durationMinutes, gymChoice }: WorkoutWishes) =>
  grouping === 'circuits' && durationMinutes <= 30 && gymChoice !== 'bodyweight';

const AMPLE_MINUTES = 60;
const FEW_MINUTES = 15;
/** Swings are for the core, too, and the first thing that a kettlebell is for. */
const isShortWithKettlebell = ({ durationMinutes, gymChoice, customEquipment }: WorkoutWishes) =>
  durationMinutes <= FEW_MINUTES &&
  gymChoice === 'custom' &&
  toolsOf(customEquipment).join() === 'KETTLEBELLS';
