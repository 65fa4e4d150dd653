import type { WorkoutWishes } from '@corvanta/shared/src/training/optim/workoutWishes';

/** Whoever names no place trains in a gym. */
export const isAtMachines = ({ gymChoice = 'gym', customEquipment = [] }: Partial<WorkoutWishes>) =>
  gymChoice === 'gym' || customEquipment.includes('LEG_PRESS_MACHINE');
