import type { Highlight, HighlightRole } from '@corvanta/shared/src/food/food-engine/types';
import { MACRO_COLORS } from '@corvanta/shared/src/food/nutrition/macroColors';
import type { ThemeColors } from '#/components/theme/themeTypes';

export interface TextRun {
  text: string;
  start: number;
  /** Absent for text that means nothing special. */
  role?: HighlightRole;
}

/** The whole text in runs, each with what it was understood as. Overlapping marks are left out. */
export function highlightSpans(text: string, highlights: readonly Highlight[]): TextRun[] {
  const sorted = highlights.toSorted((a, b) => a.start - b.start || b.end - a.end);
  const runs: TextRun[] = [];
  let covered = 0;
  for (const { start, end, role } of sorted) {
    if (start < covered || end > text.length || end <= start) continue;
    if (start > covered) runs.push({ text: text.slice(covered, start), start: covered });
    runs.push({ text: text.slice(start, end), start, role });
    covered = end;
  }
  if (covered < text.length) runs.push({ text: text.slice(covered), start: covered });
  return runs;
}

export function describeRoleColor(role: HighlightRole, colors: ThemeColors): string {
  switch (role) {
    case 'food':
      return MACRO_COLORS.protein;
    case 'quantity':
    case 'unit':
      return colors.info;
    case 'size':
    case 'prep':
    case 'intensity':
      return MACRO_COLORS.fiber;
    case 'brand':
      return colors.warning;
    case 'negation':
    case 'unknown':
      return colors.error;
    case 'other':
      return colors.textTertiary;
  }
}
