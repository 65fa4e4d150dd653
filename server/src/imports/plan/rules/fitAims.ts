import { hasTag, withoutTags } from '../../marks/MarkedLine.ts';
import type { MarkedLine } from '../../marks/tags.ts';
import type { PlanEntry } from '../Told.ts';

type Said = Pick<MarkedLine, 'text' | 'marks'>;

const isMeasured = ({ line }: PlanEntry) => hasTag(line, 'time', 'distance') && !hasTag(line, 'reps');

/** "3x10 on everything" leaves a plank of 30 s as long as it is. */
export const fitAims = <Line extends Said>(line: Line, entry: PlanEntry, all: readonly PlanEntry[]): Line =>
  isMeasured(entry) && !all.every(isMeasured) ? withoutTags(line, 'reps') : line;
