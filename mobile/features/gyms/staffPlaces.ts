import type { MemberGym } from '@corvanta/shared/src/gyms/MemberGym';
import type { ComponentType } from 'react';
import { createSlot } from '#/lib/stores/createSlot';

interface StaffPlaces {
  /** In a member's gym: the way to its staff pages, for whoever works there, too. Draws nothing for others. */
  seat: ComponentType<{ gym: MemberGym }> | null;
  /** In a member's gym: shows everybody there an invented crowd. For those who may decide on it. */
  demoSwitch: ComponentType<{ gym: MemberGym }> | null;
  /** On Today: the gyms in which the person has a seat. */
  rows: ComponentType | null;
  /** On Today: invitations onto a team, and offers to take a gym over. */
  invitations: ComponentType | null;
}

/** What people see among their own gyms of those that they work for. */
export const staffPlaces = createSlot<StaffPlaces>({
  seat: null,
  demoSwitch: null,
  rows: null,
  invitations: null,
});
