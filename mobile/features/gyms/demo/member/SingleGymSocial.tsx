import type { Gym } from '../../world/GymWorld';
import { useGymsStore } from '../../world/gymsStore';
import { FriendsTrainingCard, PrivacyFooter } from '../boards/socialCards';
import { FRIENDS_GOING, HIGH_FIVES, LIFTS } from '../demoTables';

/** What one's friends do in a gym, and what the gym sees. */
export function SingleGymSocial({ gym, me }: { gym: Gym; me: string }) {
  const { classes } = useGymsStore();
  const gymClass = classes.find(({ id, gymId }) => id === FRIENDS_GOING.classId && gymId === gym.id);
  const own = LIFTS.filter(({ athlete }) => athlete === me);
  const highFive = HIGH_FIVES.find(({ liftId }) => own.some(({ id }) => id === liftId));
  return (
    <>
      {gymClass && (
        <FriendsTrainingCard
          gymClass={gymClass}
          friends={FRIENDS_GOING.friends}
          highFive={highFive}
          lift={own.find(({ id }) => id === highFive?.liftId)}
        />
      )}
      <PrivacyFooter gym={gym} />
    </>
  );
}
