import { END, toNumber, WORDS } from './linePatterns.ts';
import type { Meaning } from './Part.ts';

/** What a pattern has found. */
export type Groups = readonly (string | undefined)[];

const LEAST_PAUSE = 15;
const LEAST_REST = 5;
const LONGEST_PAUSE = 600;

function readPause([, minutes, seconds, count, unit, word = '', wordUnit]: Groups): Meaning | null {
  const amount = count ? toNumber(count) : (WORDS.get(word.toLowerCase()) ?? 0);
  const isInMinutes = /^(?:m|')/i.test(unit ?? wordUnit ?? (amount < 10 ? 'm' : 's'));
  const total = seconds ? Number(minutes) * 60 + Number(seconds) : amount * (isInMinutes ? 60 : 1);
  return total > 0 && total <= LONGEST_PAUSE ? { is: 'rest', seconds: total } : null;
}

/** "60 sec pause" is a rest, and "2 sec pause" a way to lift. */
export const readLongPause = (groups: Groups): Meaning | null => {
  const pause = readPause(groups);
  const least = /paus/i.test(groups[0] ?? '') ? LEAST_PAUSE : LEAST_REST;
  return pause?.is === 'rest' && pause.seconds >= least ? pause : null;
};

/** What is done during a rest: "recovery 2 min jogging" and "recuperación 2' trote suave" */
const MOVING = new RegExp(
  String.raw`\s+(?:(?:of|de|easy|slow|light)\s+)*(?:jog(?:ging)?|walk(?:ing)?|trote|trotando|caminando|andando)(?:\s+(?:easy|suave))?${END}(?!\s*\d)`,
  'iuy',
);

/** Where the rest ends that is read up to here. */
export function readMoving(line: string, end: number) {
  MOVING.lastIndex = end;
  const [said = ''] = MOVING.exec(line) ?? [];
  return { end: end + said.length, ...(said && { isMoving: true }) };
}
