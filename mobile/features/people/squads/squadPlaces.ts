import { createSlot } from '#/lib/stores/createSlot';

interface GymPlaces {
  /** Whether the person is a member of a gym, which then stands among the sections of Today. */
  isMember?: (orgId: string) => boolean;
  /** Opens a gym for those who work there. */
  openAsStaff?: (orgId: string) => void;
}

/** What gyms add to their squads. */
export const gymPlaces = createSlot<GymPlaces>({});

interface PendingSquadPlaces {
  /** Gyms sign people up by the same links. */
  capturePendingGymSignup?: (shareCode: string, options?: { keepExisting?: boolean }) => Promise<void>;
}

/** Who else wants to know of the invitation to a squad that somebody came with. */
export const pendingSquadPlaces = createSlot<PendingSquadPlaces>({});
