import { COVERED, type PatternLabel } from './trainedRegions.table.ts';

const MOST_PARTS = 3;

/** Joins what a workout trained, the most trained first, into a title such as "CHEST + BACK". */
export function composePrimaryLabel(ranked: readonly PatternLabel[]): string {
  const [first = 'FULL BODY'] = ranked;
  // Nothing can be added to the whole body.
  if (first === 'FULL BODY') return first;
  const parts: PatternLabel[] = [];
  for (const label of ranked) {
    if (parts.length === MOST_PARTS) break;
    const broader = parts.findIndex((part) => part === label || covers(part, label));
    if (broader >= 0) parts[broader] = label;
    else if (label !== 'FULL BODY' && !parts.some((part) => covers(label, part))) parts.push(label);
  }
  return parts.length > 1 ? parts.join(' + ') : first;
}

const covers = (broad: PatternLabel, narrow: PatternLabel) => COVERED[broad]?.includes(narrow) === true;
