import type { Gym } from '../../world/GymWorld';
import { useGymsStore } from '../../world/gymsStore';
import { LiftBoard, MatBoard } from '../boards/boards';
import { PrivacyFooter, SquadChallengeCard, StripeProgressCard } from '../boards/socialCards';
import { DEMO_STRIPE_PROGRESS, LIFTS, SQUAD_CHALLENGE } from '../demoTables';

interface GymBoardsProps {
  gym: Gym;
  me: string;
  showGym: boolean;
  showGymExtras: boolean;
}

/** Who leads in a gym. */
export function GymBoards({ gym, me, showGym, showGymExtras }: GymBoardsProps) {
  const { matEntries } = useGymsStore();
  const lifts = LIFTS.filter(({ gymId }) => gymId === gym.id);
  const mats = matEntries.filter(({ gymId }) => gymId === gym.id);
  return (
    <>
      {lifts.length > 0 && <LiftBoard gym={gym} entries={lifts} me={me} showGym={showGym} />}
      {mats.length > 0 && <MatBoard gym={gym} entries={mats} me={me} showGym={showGym} />}
      {showGymExtras && SQUAD_CHALLENGE.gymId === gym.id && (
        <SquadChallengeCard gym={gym} challenge={SQUAD_CHALLENGE} />
      )}
      {showGymExtras && DEMO_STRIPE_PROGRESS.gymId === gym.id && (
        <StripeProgressCard gym={gym} progress={DEMO_STRIPE_PROGRESS} />
      )}
      {showGymExtras && <PrivacyFooter gym={gym} />}
    </>
  );
}
