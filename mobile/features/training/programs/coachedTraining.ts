import { createSlot } from '#/lib/stores/createSlot';

interface CoachedTraining {
  /** The program that the person's coach has given them. */
  programId?: string | null;
  /** Opens the coach's page. Filled while the person has a coach who plans their training. */
  openCoach?: () => void;
}

/** What coaching tells the training library. */
export const coachedTraining = createSlot<CoachedTraining>({});
