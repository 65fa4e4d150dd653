import type { ComponentType } from 'react';
import { createSlot } from '#/lib/stores/createSlot';

interface ProfilePlaces {
  /** The person's own profile leads to their coaching and their gyms once these are there. */
  hasCoaching: boolean;
  hasGyms: boolean;
  /** Somebody coaches this person or has coached them. */
  wasCoached: boolean;
  /** Staff look into somebody's training with it. */
  openLab?: (creatorProfileId: string, name: string) => void;
  /** The person's own pet, as large as an icon. */
  OwnPet?: ComponentType;
}

export const profilePlaces = createSlot<ProfilePlaces>({
  hasCoaching: false,
  hasGyms: false,
  wasCoached: false,
});
