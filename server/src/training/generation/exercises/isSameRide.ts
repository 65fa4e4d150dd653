import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';

/** Nobody needs anything to swim or to walk, but only one of them counts laps. */
const toPlace = ({ exerciseEquipment, exerciseMeasurements }: Exercise) =>
  JSON.stringify([exerciseEquipment?.required, exerciseMeasurements?.includes('LAPS')]);

/** Whether both are done on the same machine, or in the water. */
export const isSameRide = (one: Exercise, other: Exercise) => toPlace(one) === toPlace(other);
