import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { formatMinuteClock } from '@corvanta/shared/src/utils/clockTime';

/** Minutes after midnight as "7:05 PM". */
export const formatClock = (minutes: number) => inEnglish(formatMinuteClock(minutes));
