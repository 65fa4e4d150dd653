import type { Gym } from '../../world/GymWorld';
import { useGymsStore } from '../../world/gymsStore';
import { DEMO_ACCOUNT } from '../demoAccount.table';
import { AccessPassCard } from '../doors/AccessPassCard';
import { useDoorUnlock } from '../doors/useDoorUnlock';

/** The door that a member is nearest to: their usual one, or the first. */
export function ProximityDoor({ gym }: { gym: Gym }) {
  const { doors } = useGymsStore();
  const { unlock, statusOf } = useDoorUnlock();
  const home = DEMO_ACCOUNT.memberships.find(({ gymId }) => gymId === gym.id)?.homeDoorId;
  const ofGym = doors.filter(({ gymId }) => gymId === gym.id);
  const door = ofGym.find(({ id }) => id === home) ?? ofGym[0];
  if (!door) return null;
  return (
    <AccessPassCard
      door={door}
      color={gym.brandColor}
      status={statusOf(door.id)}
      onUnlock={() => unlock(door.id)}
    />
  );
}
