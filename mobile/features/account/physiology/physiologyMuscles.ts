import type { MuscleMapRow } from '@corvanta/shared/src/body/muscles/muscleSections';

const toRows = (...codes: string[]): MuscleMapRow[] =>
  codes.map((muscleCode) => ({ muscleCode, isPrimary: true }));

/** What is in colour on the two bodies that people choose from, so that they are told apart at a glance. */
export const MASCULINE_MUSCLES = toRows(
  'PECTORALIS_MAJOR_STERNAL_HEAD',
  'ANTERIOR_DELTOID',
  'BICEPS_BRACHII',
);
export const FEMININE_MUSCLES = toRows('RECTUS_ABDOMINIS', 'QUADRICEPS');
