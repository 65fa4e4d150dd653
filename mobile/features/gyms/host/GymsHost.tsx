import { sortBySavedOrder } from '@corvanta/shared/src/utils/sortBySavedOrder';
import { useEffect } from 'react';
import { ComingPart } from '#/components/lazy/ComingPart';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { gymSections, type TodayCardProps, todayPlaces } from '#/features/goals/today-places/todayPlaces';
import { useGetCreatorSquads } from '#/lib/api/hooks/useGetCreatorSquads.generated';
import { findPeopleGym } from '#/features/people/friends/findPeopleGym';
import { gymPlaces } from '#/features/people/squads/squadPlaces';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { connectLive } from '#/lib/live/live';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { gymOrder } from '../cards/gymOrder';
import { useMyGyms } from '../data/useMyGyms';
import { useMyGymsActions } from '../data/useMyGymsActions';
import { syncKeytags } from '../keytags/keytagStore';
import { staffPlaces } from '../staffPlaces';
import { useOpenStaffGym } from '../useOpenStaffGym';
import { settleGymSignup } from './gymSignup';

const TodayGyms = createLazyPart<TodayCardProps>(async () => (await import('../cards/TodayGyms')).TodayGyms);
const GymPeople = createLazyPart(async () => (await import('./GymPeople')).GymPeople);
const MemberGymScreen = createLazyPart<{ orgId: string }>(
  async () => (await import('../member/MemberGymScreen')).MemberGymScreen,
  () => <ComingPart />,
);

/** Shows the person's gyms on Today, and keeps up with what happens in them. */
export function GymsHost() {
  const { gyms, invitations, loading } = useMyGyms();
  const { rows, invitations: staffInvitations } = staffPlaces.use();
  const order = useExternalStore(gymOrder);
  const openAsStaff = useOpenStaffGym();
  const isEmpty = gyms.length + invitations.length === 0 && !rows && !staffInvitations;

  useEffect(() => {
    if (loading) return undefined;
    return todayPlaces.fill({ gyms: isEmpty ? NoGyms : TodayGyms });
  }, [isEmpty, loading]);
  useEffect(
    () =>
      gymSections.fill({
        gyms: sortBySavedOrder(gyms, order, ({ org }) => org.orgId).map(({ org }) => ({
          orgId: org.orgId,
          name: org.shortName || org.name,
        })),
        GymSection: MemberGymScreen,
      }),
    [gyms, order],
  );
  const hasGym = gyms.length > 0;
  useEffect(
    () => findPeopleGym.fill({ gymsReady: !loading, ...(hasGym && { GymPeople }) }),
    [hasGym, loading],
  );
  useEffect(() => gymPlaces.fill({ isMember: (id) => gyms.some(({ org }) => org.orgId === id) }), [gyms]);
  useEffect(() => gymPlaces.fill({ openAsStaff }), [openAsStaff]);
  // Doors open without signal only with what is on the device.
  useEffect(() => scheduleIdleTask(() => void syncKeytags()).cancel, []);
  useGymNews();
  useSquadSignup();
  return null;
}

/** Gives the place back that was kept for the cards. */
function NoGyms({ onHeight }: TodayCardProps) {
  useEffect(() => onHeight(0), [onHeight]);
  return null;
}

/** Reads a gym anew as soon as something has happened there that concerns the person. */
function useGymNews() {
  const { refreshGym } = useMyGymsActions();
  useEffect(() => {
    const { disconnect } = connectLive({
      onEvent: (event) => {
        if (event.type === 'gym') void refreshGym(event.orgId);
      },
    });
    return disconnect;
  }, [refreshGym]);
}

/** Whoever has come into a gym's squad by its link is invited to the gym itself, and finds that on Today. */
function useSquadSignup() {
  const { refresh } = useMyGymsActions();
  const { data } = useGetCreatorSquads({ shouldFetch: Boolean(useAuth().authData) });
  const squads = data?.data;
  useEffect(() => {
    if (squads) void settleGymSignup(squads, refresh);
  }, [refresh, squads]);
}
