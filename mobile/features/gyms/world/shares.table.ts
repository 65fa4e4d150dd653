import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { ShareKey } from './GymWorld';

interface ShareCopy {
  /** After "sees". */
  seen: Phrase;
  /** Before "stay private". */
  kept: Phrase;
  plural: boolean;
}

/** In the order in which people read it. */
export const SHARE_COPY: Readonly<Record<ShareKey, ShareCopy>> = {
  checkIns: { seen: phrase('your check-ins'), kept: phrase('your check-ins'), plural: true },
  lifts: { seen: phrase('your lifts on its board'), kept: phrase('your lifts'), plural: true },
  matHours: { seen: phrase('your mat hours'), kept: phrase('your mat hours'), plural: true },
  workouts: { seen: phrase('its workout of the day'), kept: phrase('your workouts'), plural: true },
  body: { seen: phrase('your weight and food'), kept: phrase('what you weigh and eat'), plural: false },
};
