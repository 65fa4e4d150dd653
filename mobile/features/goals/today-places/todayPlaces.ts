import type { ComponentType } from 'react';
import { createSlot } from '#/lib/stores/createSlot';

interface WalkingPetProps {
  /** Its picture. Null for one that nobody has changed yet. */
  url: string | null;
  height: number;
  /** The colour of the person it belongs to. */
  band: string;
}

export interface TodayCardProps {
  /** How high the card is, so that its place is kept at the next start. 0 while there is none. */
  onHeight: (height: number) => void;
}

/** Cards of the Today page that their own features bring. Each decides whether it has something to say. */
interface TodayPlaces {
  coach: ComponentType<TodayCardProps> | null;
  gyms: ComponentType<TodayCardProps> | null;
  /** Shows the steps outside the app, on phones that have a place for that. */
  stepsLiveActivity: ComponentType | null;
  /** Walks the steps path for a friend. */
  pet: ComponentType<WalkingPetProps> | null;
  /** Walks it for the person themselves. */
  ownPet: ComponentType<{ height: number }> | null;
}

/** A gym of the person, which has a section of its own beside the day. */
export interface TodayGym {
  orgId: string;
  name: string;
}

interface GymSections {
  gyms: readonly TodayGym[];
  GymSection: ComponentType<{ orgId: string }> | null;
}

export const gymSections = createSlot<GymSections>({ gyms: [], GymSection: null });

export const todayPlaces = createSlot<TodayPlaces>({
  coach: null,
  gyms: null,
  stepsLiveActivity: null,
  pet: null,
  ownPet: null,
});
