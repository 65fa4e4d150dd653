import {
  activeProgramTimeOff,
  type ProgramTimeOff,
} from '@corvanta/shared/src/training/programs/programTimeOff';
import { timeOffResumeLine } from '#/features/training/programs/timeOffTexts';
import { useLocalization } from '#/lib/localization/useLocalization';

/** While the coach's program waits: why, and until when. */
export function useBreakLine(timeOff: ProgramTimeOff | null | undefined, day?: string): string | null {
  const { t, language } = useLocalization();
  const period = activeProgramTimeOff(timeOff, day);
  return period ? [period.title || t('Time off'), timeOffResumeLine(period, t, language)].join(' · ') : null;
}
