import type { PlanLine } from '../Told.ts';

const LEAST_WORDS = 5;
/** "In season - nothing heavy the day before a game" */
export const listClauses = ({ text, marks }: PlanLine): string[] =>
  [...text.matchAll(/(?:[^,;()–—-]|\b-\b)+/g)].flatMap(({ 0: clause, index }) =>
    clause.trim().split(/\s+/).length >= LEAST_WORDS &&
    !marks.some(({ start, end }) => start < index + clause.length && end > index)
      ? clause.replaceAll(/^\s+|[\s:]+$/g, '')
      : [],
  );
