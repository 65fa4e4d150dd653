import { inEnglish, type Translate } from '../../localization/phrase.ts';
import { COVERED, PATTERN_LABELS, type PatternLabel } from './trainedRegions.table.ts';

const MOST_PARTS = 3;

/** Joins what a workout trained, the most trained first, into a title such as "CHEST + BACK". */
export function composePrimaryLabel(ranked: readonly PatternLabel[], t: Translate = inEnglish): string {
  const [first = 'FULL BODY'] = ranked;
  // Nothing can be added to the whole body.
  if (first === 'FULL BODY') return t(PATTERN_LABELS[first]);
  const parts: PatternLabel[] = [];
  for (const label of ranked) {
    if (parts.length === MOST_PARTS) break;
    const broader = parts.findIndex((part) => part === label || covers(part, label));
    if (broader >= 0) parts[broader] = label;
    else if (label !== 'FULL BODY' && !parts.some((part) => covers(label, part))) parts.push(label);
  }
  return (parts.length > 1 ? parts : [first]).map((label) => t(PATTERN_LABELS[label])).join(' + ');
}

const covers = (broad: PatternLabel, narrow: PatternLabel) => COVERED[broad]?.includes(narrow) === true;
