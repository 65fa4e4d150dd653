/*
 * Turns a bare numbered heading such as "Ride 2" into a day if it comes first or is set apart and
 * the line directly below, itself not set apart, has a time or distance; other lines pass through
 * unchanged.
 */
import { hasTag } from '../../marks/MarkedLine.ts';
import type { PlanLine } from '../Told.ts';

const HEAD = /^\W*((?:swim|ride|run|row|session|nado|salida|carrera|sesi[oó]n)\s*#?\s*[1-7])\W*$/iu;

/** "Swim 1" above what is swum is a day. */
export const nameSwims = (lines: readonly PlanLine[]): readonly PlanLine[] =>
  lines.map((line, index) => {
    const [, text = ''] = HEAD.exec(line.text) ?? [];
    const start = line.text.indexOf(text);
    const next = lines[index + 1];
    const isHead = text && (line.isApart || index === 0) && next && !next.isApart;
    return isHead && hasTag(next, 'time', 'distance')
      ? { ...line, role: 'day', marks: [{ tag: 'day', text, start, end: start + text.length }] }
      : line;
  });
