import type { MarkedLine } from './tags.ts';

const LOAD = /^\W*((?:kgs?|kilos|lbs?)\s*\d+(?:[.,]\d+)?)\W*$/i;

/** "Kg 55" in a row of its own below an exercise is its weight. */
export function findLoads(line: MarkedLine): MarkedLine {
  const [, text = ''] = LOAD.exec(line.text) ?? [];
  const start = line.text.indexOf(text);
  return text
    ? { ...line, role: 'more', marks: [{ tag: 'load', text, start, end: start + text.length }] }
    : line;
}
