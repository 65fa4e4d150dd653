import type { ComponentType } from 'react';
import { createSlot } from '#/lib/stores/createSlot';

export interface ClientWorkoutEditorProps {
  clientId: string;
  workoutId: string;
}

/** A coach's way to the planned workouts of clients, which coaching fills in. It draws a `WorkoutEditor` that saves there. */
export const clientWorkouts = createSlot<{
  ClientWorkoutEditor: ComponentType<ClientWorkoutEditorProps> | null;
}>({ ClientWorkoutEditor: null });
