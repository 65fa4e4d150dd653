import { phrase } from '@corvanta/shared/src/localization/phrase';

export type DoorRule = 'relock5s' | 'staffedHours';

/** When a door locks itself. */
export const AUTO_LOCK = {
  relock5s: phrase('Locks itself after 5 seconds'),
  staffedHours: phrase('Open while somebody is at the desk'),
} satisfies Record<DoorRule, unknown>;
