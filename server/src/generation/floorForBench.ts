import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import type { WorkoutDataEntry } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import type { WorkoutWishes } from '@corvanta/shared/src/optim/workoutWishes';

/** The floor stops the arms a little earlier, and is all that they need. */
const ALSO_ON_FLOOR = /^DUMBBELL\.(?:FLY|SQUEEZE\.PRESS|SKULL\.CRUSHER)$/;
const BENCH = /_BENCH$/;

const needsBench = ({ exerciseEquipment }: Exercise) =>
  (exerciseEquipment?.required ?? []).some((choice) => choice.some((code) => BENCH.test(code)));

interface Floor {
  wishes: WorkoutWishes;
  /** What needs a real bench. */
  unfit: Exercise[];
  tell: (entry: WorkoutDataEntry) => WorkoutDataEntry;
}

/** For whoever trains the chest with dumbbells and has no bench. */
export function floorForBench(
  wishes: WorkoutWishes,
  isForChest: boolean,
  exercises: readonly Exercise[],
  t: Translate,
): Floor {
  const { gymChoice, customEquipment } = wishes;
  const isOnFloor =
    isForChest &&
    gymChoice === 'custom' &&
    customEquipment.includes('DUMBBELLS') &&
    !customEquipment.some((code) => BENCH.test(code));
  if (!isOnFloor) return { wishes, unfit: [], tell: (entry) => entry };
  return {
    wishes: { ...wishes, customEquipment: [...customEquipment, 'FLAT_BENCH'] },
    unfit: exercises.filter((one) => needsBench(one) && !ALSO_ON_FLOOR.test(one.exerciseCode)),
    tell: (entry) =>
      ALSO_ON_FLOOR.test(entry.exerciseCode ?? '')
        ? { ...entry, exerciseNotes: t('Lie on the floor for it.') }
        : entry,
  };
}
