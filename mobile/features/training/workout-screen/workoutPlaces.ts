import type { ComponentType } from 'react';
import { createSlot } from '#/lib/stores/createSlot';

interface WorkoutPlaces {
  /** Takes the logo's place at the start of the header. */
  HeaderLead?: ComponentType;
  /** Lies over the whole screen. Touches beside its buttons go through. */
  Layer?: ComponentType;
}

/** What other features bring to the open workout. */
export const workoutPlaces = createSlot<WorkoutPlaces>({});
