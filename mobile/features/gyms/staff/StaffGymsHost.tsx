import { useEffect } from 'react';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { profilePlaces } from '#/features/people/profile/profilePlaces';
import type { MemberGym } from '@corvanta/shared/src/gyms/MemberGym';
import { staffPlaces } from '../staffPlaces';
import { useLiveGyms } from '../world/useLiveGyms';

const StaffGymRows = createLazyPart(async () => (await import('./StaffGymRows')).StaffGymRows);
const StaffWorkspaceRow = createLazyPart<{ gym: MemberGym }>(
  async () => (await import('./StaffWorkspaceRow')).StaffWorkspaceRow,
);
const DemoModeSwitch = createLazyPart<{ gym: MemberGym }>(
  async () => (await import('./DemoModeSwitch')).DemoModeSwitch,
);

/** Leads from Today, a member's gym and the own profile to the gyms that somebody runs or works for. */
export function StaffGymsHost() {
  const worksSomewhere = useLiveGyms(true).world?.contexts.some(({ role }) => role !== null) ?? false;
  useEffect(() => profilePlaces.fill({ hasGyms: true }), []);
  useEffect(
    () =>
      worksSomewhere
        ? staffPlaces.fill({ rows: StaffGymRows, seat: StaffWorkspaceRow, demoSwitch: DemoModeSwitch })
        : undefined,
    [worksSomewhere],
  );
  return null;
}
