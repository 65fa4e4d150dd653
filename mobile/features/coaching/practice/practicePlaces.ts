import type { ComponentType } from 'react';
import { createSlot } from '#/lib/stores/createSlot';

/** The tabs of a coach's practice that are features of their own. */
interface PracticePlaces {
  squads: ComponentType | null;
  /** What clients see of the practice, stands above the coach's link. */
  setup: ComponentType | null;
}

export const practicePlaces = createSlot<PracticePlaces>({ squads: null, setup: null });
