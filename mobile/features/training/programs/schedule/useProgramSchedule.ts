import { getUsableWorkoutId } from '@corvanta/shared/src/training/programs/programDays';
import type { ProgramProgress } from '@corvanta/shared/src/training/programs/ProgramProgress';
import {
  buildProgramSchedule,
  type FinishedDay,
} from '@corvanta/shared/src/training/programs/programSchedule';
import { programTimeOffDateKey } from '@corvanta/shared/src/training/programs/programTimeOff';
import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import { useMemo } from 'react';
import { useLocalWorkouts } from '#/hooks/records/useLocalWorkouts';

/** The program's days on dates: what was done where it was done, the rest from today on. */
export function useProgramSchedule(program: WorkoutProgram, progress: ProgramProgress) {
  const programId = program.workoutProgramId ?? '';
  const { items } = useLocalWorkouts({
    includeTemplates: false,
    onlyCompleted: true,
    workoutProgramId: programId,
  });
  const timeOff = progress.programTimeOff;
  const today = programTimeOffDateKey(zoneOf(timeOff));
  const entries = useMemo(() => {
    const since = Date.parse(progress.startedAt ?? '') || 0;
    const finished = items.flatMap(({ workout }): FinishedDay | [] => {
      const { workoutLogEndedAt, sourceWorkoutId, workoutTitle } = workout;
      if (!workoutLogEndedAt || Date.parse(workoutLogEndedAt) < since) return [];
      return {
        dateKey: programTimeOffDateKey(zoneOf(timeOff), new Date(workoutLogEndedAt)),
        workoutId: getUsableWorkoutId(sourceWorkoutId),
        title: workoutTitle ?? '',
      };
    });
    const cursor = progress.lastCompletedDay ?? 0;
    return buildProgramSchedule({ weeks: program.programWeeks, cursor, timeOff, today, finished });
  }, [items, program, progress, timeOff, today]);
  return { entries, today };
}

/** A coach's breaks name the time zone in which days are counted. Without any, it is the device's own. */
const zoneOf = (timeOff: ProgramProgress['programTimeOff']) => ({
  timeZone: timeOff?.timeZone ?? Intl.DateTimeFormat().resolvedOptions().timeZone,
});
