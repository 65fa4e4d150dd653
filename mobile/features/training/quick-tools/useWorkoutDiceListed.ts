import { workoutDiceListedFor } from '@corvanta/shared/src/games/dice/diceListing';
import { useIsAdmin } from '#/lib/session/useIsAdmin';

/** Whether the workout dice stand among the tools. */
export const useWorkoutDiceListed = () => workoutDiceListedFor(useIsAdmin());
