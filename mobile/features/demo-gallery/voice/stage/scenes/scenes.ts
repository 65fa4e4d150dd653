/*
 * Maps each scene to the header and body that draw it, so the stage can look them up by name. The
 * record type demands an entry for every scene, so a new one without parts fails type checking.
 */
import type { ComponentType, ReactNode } from 'react';
import type { VoiceScene } from '../VoiceDemoState';
import { FoodBody, FoodHeader } from './FoodScene';
import { TodayBody, TodayHeader } from './TodayScene';
import { WorkoutBody, WorkoutHeader } from './WorkoutScene';

interface Scene {
  /** The row at the top, with the microphone in its seat. */
  Header: ComponentType<{ seat: ReactNode }>;
  Body: ComponentType;
}

export const SCENES: Readonly<Record<VoiceScene, Scene>> = {
  today: { Header: TodayHeader, Body: TodayBody },
  workout: { Header: WorkoutHeader, Body: WorkoutBody },
  food: { Header: FoodHeader, Body: FoodBody },
};
