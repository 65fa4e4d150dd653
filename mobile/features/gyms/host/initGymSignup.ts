import { pendingSquadPlaces } from '#/features/people/squads/squadPlaces';

/** Remembers the links of squads by which gyms sign people up, also before somebody has an account. */
export const initGymSignup = () =>
  void pendingSquadPlaces.fill({
    capturePendingGymSignup: async (...link) => (await import('./gymSignup')).rememberGymSignup(...link),
  });
