import type { ScreenRoutes } from '../screens/route';

export const gameScreens = {
  PushupStart: {
    path: 'push-ups/battle',
    load: async () => (await import('#/features/games/pushup-battles/PushupStartScreen')).PushupStartScreen,
  },
  PushupChallenge: {
    path: 'push-ups/room/:roomId',
    isForGuests: true,
    load: async () =>
      (await import('#/features/games/pushup-battles/PushupChallengeScreen')).PushupChallengeScreen,
  },
  PushupLeaderboard: {
    path: 'push-ups/leaderboard',
    load: async () =>
      (await import('#/features/games/pushup-battles/PushupLeaderboardScreen')).PushupLeaderboardScreen,
  },
  TrackingLab: {
    path: 'push-ups/lab',
    load: async () => (await import('#/features/games/pushup-battles/TrackingLabScreen')).TrackingLabScreen,
  },
  CorvantaWordsGame: {
    path: 'words/:gameId',
    load: async () =>
      (await import('#/workspaces/corvantawords/CorvantaWordsGameScreen')).CorvantaWordsGameScreen,
  },
  WorkoutDice: {
    path: 'dice',
    load: async () => (await import('#/features/games/dice/WorkoutDiceEntry')).WorkoutDiceEntry,
  },
  RevuruMaker: {
    path: 'revuru',
    load: async () => (await import('#/features/games/pet/RevuruMakerScreen')).RevuruMakerScreen,
  },
} satisfies ScreenRoutes;
