import type { Mark } from '../../../marks/tags.ts';
import { isActivity } from '../../../names/isActivity.ts';
import { COMPOUNDS, IS_LIFT } from '../../../names/lifts.ts';
import type { IsExercise } from '../../../values/Reading.ts';
import type { PlanLine } from '../../Fact.ts';

/** One way to mend what a line marks as names. */
export type Pass = (line: PlanLine, isKnown: (name: string) => boolean) => readonly Mark[];

/** The mark with the words up to another place. */
export const reach = ({ text }: PlanLine, mark: Mark, start: number, end: number): Mark => ({
  ...mark,
  text: text.slice(start, end),
  start,
  end,
});

const isKnownName = (name: string, isExercise: IsExercise): boolean =>
  isExercise(name) || isActivity(name) || IS_LIFT.test(name) || COMPOUNDS.test(name);

/** The line with all of these, one after the other. */
export const passLine = (passes: readonly Pass[], line: PlanLine, isExercise: IsExercise): PlanLine =>
  passes.reduce(
    (passed, pass) => ({ ...passed, marks: pass(passed, (name) => isKnownName(name, isExercise)) }),
    line,
  );
