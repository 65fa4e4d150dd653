import { type GearPreset, interpretQuickEditSettings } from '@corvanta/shared/src/training/optim/quickEdit';
import type { CatalogByCode } from '@corvanta/shared/src/training/optim/workoutFromOptim';
import type { GymChoice, WorkoutWishes } from '@corvanta/shared/src/training/optim/workoutWishes';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { isOwnGym } from '../plan/gymEquipment';

export const QUICK_EDIT_MINUTES = [10, 15, 20, 30, 45, 60];

/** What quick edit begins with: the workout as it is, and the person's usual wishes where it doesn't tell. */
export function toQuickEditWishes(
  entries: readonly WorkoutDataEntry[],
  catalog: CatalogByCode,
  usual: WorkoutWishes,
): WorkoutWishes {
  const { remainingMinutes, gearPreset, warmupSets, cardio, cooldown, grouping } = interpretQuickEditSettings(
    entries,
    catalog,
  );
  const distance = (minutes: number) => Math.abs(minutes - remainingMinutes);
  return {
    ...usual,
    durationMinutes: QUICK_EDIT_MINUTES.reduce((best, one) => (distance(one) < distance(best) ? one : best)),
    gymChoice: toGymChoice(gearPreset, usual.gymChoice),
    warmup: warmupSets,
    cardio,
    cooldown,
    grouping,
  };
}

/** People who have chosen their equipment need no guess. */
function toGymChoice(gear: GearPreset, usual: GymChoice): GymChoice {
  if (gear === 'bodyweight') return 'bodyweight';
  if (usual === 'custom' || isOwnGym(usual)) return usual;
  if (gear === 'full') return 'gym';
  return usual === 'dumbbells' ? usual : 'home';
}
