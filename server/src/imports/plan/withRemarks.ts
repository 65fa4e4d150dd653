import type { CanonicalProgram } from '@corvanta/shared/src/program-import/CanonicalProgram';
import { withoutPieces } from '../work/entries.ts';
import { isAdvice } from './isAdvice.ts';

/** What is said of all days stands at each of them, too, since nobody reads the plan's first page while they train. */
export function withRemarks(program: CanonicalProgram, remarks: readonly string[]): CanonicalProgram {
  const said = remarks.filter(isAdvice);
  const days = program.programWeeks.flatMap((week) => week.workoutProgramDays ?? []);
  if (said.length === 0 || days.filter(({ workoutData }) => workoutData?.length).length < 2) return program;
  return {
    ...program,
    programWeeks: program.programWeeks.map((week) => ({
      ...week,
      workoutProgramDays: (week.workoutProgramDays ?? []).map((day) =>
        day.workoutData?.length
          ? {
              ...day,
              workoutDescription: withoutPieces([
                ...(day.workoutDescription?.split('\n') ?? []),
                ...said,
              ]).join('\n'),
            }
          : day,
      ),
    })),
  };
}
