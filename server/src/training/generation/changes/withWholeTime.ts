import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { estimateMinutes } from '../estimateMinutes.ts';
import { SHORTEST_MINUTES } from '../words/readMinutes.ts';

/** "10 min more", "5 fewer minutes", "add 10 minutes" */
const MORE_TIME =
  /\b(?:(?<adds>add|cut|remove) )?(?<count>\d+) ?-?(?:(?<first>more|extra|fewer|less) )?min(?:ute)?s?\b(?! of| on| cardio)(?: (?<then>more|extra|longer|less|shorter))?/gi;
/** "I only have 10 min more" */
const IS_ALL = /\b(?:(?:only|just) (?:have|got)|(?:have|got) (?:only|just)|left) (?:\w+ )?\d/i;
const IS_LESS = /^(?:cut|remove|fewer|less|shorter)$/i;

/** Said of a workout of 30 minutes, "10 min more" are 40 in all. */
export const withWholeTime = (said: string, entries: readonly WorkoutDataEntry[]) =>
  said.replace(MORE_TIME, (time: string, ...found: unknown[]) => {
    const { count, adds, first, then } = found.at(-1) as Record<string, string | undefined>;
    const how = adds ?? first ?? then;
    if (!how || IS_ALL.test(said)) return time;
    const further = Number(count) * (IS_LESS.test(how) ? -1 : 1);
    const minutes = Math.round(estimateMinutes(entries)) + further;
    return `${Math.max(SHORTEST_MINUTES, minutes)} min`;
  });
