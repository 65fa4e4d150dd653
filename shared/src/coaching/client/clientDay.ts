import { programTimeOffDateKey } from '../../training/programs/programTimeOff.ts';
import type { CoachingClientPreview } from '../preview/CoachingClientPreview.ts';

/** The calendar day of an instant where the client is, whichever their coach has. */
export const clientDay = ({ timeZone = null }: Pick<CoachingClientPreview, 'timeZone'>, at: string) =>
  programTimeOffDateKey({ timeZone }, new Date(at));
