export const STARTER_GOAL_CONFIG_ID = 'default-drink-water';
export const STARTER_GOAL_SEEN_ID = 'goals-starter-goal-v1';

interface StarterState {
  /** The account was given it before, perhaps on another device. */
  accountSeeded: boolean;
  deviceState: 'pending' | 'reported' | null;
  /** The goals are known, after the first pull on a new device. */
  ready: boolean;
  hasGoals: boolean;
}

/** Whether a new person is given a first goal, or what is still to be noted about it. */
export function decideStarterGoal({ accountSeeded, deviceState, ready, hasGoals }: StarterState) {
  if (accountSeeded || deviceState === 'reported') return 'skip';
  if (deviceState === 'pending') return 'report';
  if (!ready) return 'wait';
  return hasGoals ? 'record' : 'seed';
}
