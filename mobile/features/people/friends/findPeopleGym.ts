import type { ComponentType } from 'react';
import { createSlot } from '#/lib/stores/createSlot';

interface GymStep {
  /** Some of those who train in the person's gym. */
  GymPeople?: ComponentType;
  /** Whether it is known yet which gyms the person has. */
  gymsReady: boolean;
}

/** The first step of finding people, for whoever has a gym. */
export const findPeopleGym = createSlot<GymStep>({ gymsReady: false });
