import type { ComponentType } from 'react';
import { createSlot } from '#/lib/stores/createSlot';

interface CoachedTraining {
  /** The program that the person's coach has given them. */
  programId?: string | null;
  /** Opens the coach's page. Filled while the person has a coach who plans their training. */
  openCoach?: () => void;
  /** Stands beside what the coach has given. */
  CoachBeside?: ComponentType<CoachBesideProps>;
}

export interface CoachBesideProps {
  kind: 'PROGRAM' | 'WORKOUT';
  id: string | null | undefined;
  /** The program that a workout is a day of. */
  programId?: string | null | undefined;
}

/** What coaching tells the training library. */
export const coachedTraining = createSlot<CoachedTraining>({});
