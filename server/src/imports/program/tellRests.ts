import { MAIN_LIFTS } from '../lines/changeWeights.ts';
import { readGroupHeader } from '../lines/planHeaders.ts';
import { cleanLine } from '../lines/planLines.ts';
import { readPauseForAll, readRests } from '../lines/rests.ts';
import type { ExerciseGroup } from './Block.ts';
import type { PlanDraft } from './planDraft.ts';

interface Place {
  /** A blank line or a title stands above. */
  isAlone: boolean;
  /** It stands apart below all exercises. */
  isClosing: boolean;
  /** No further day begins below. */
  isBehindDays: boolean;
  isLast: boolean;
  /** What the exercises above are done in. */
  group: ExerciseGroup['type'] | undefined;
  next: string | undefined;
}

/** Tells the draft who rests how long. False for a line that says nothing of it. */
export function tellRests(line: string, place: Place, draft: PlanDraft): boolean {
  const { isAlone, isClosing, isBehindDays, isLast, group, next = '' } = place;
  const isOfRounds = ROUNDS.test(line);
  // Apart from the exercises, "rest 2 min between sets" is said of all days.
  const isApart = isAlone || (isLast && group !== 'CIRCUIT' && draft.hasManyDays());
  const told = readRests(line);
  // "90 s between sets, 3 min on squats"
  const isOfSome = told && told.length > 1 && told.some(({ names }) => names);
  const isForAll = isApart && !isOfRounds && !isOfSome && readPauseForAll(line) !== undefined;
  const rests = isForAll ? undefined : told;
  const [rest] = rests ?? [];
  const isInGroup = isInTurn(group);
  // Between two circuits it is said for neither's rounds.
  const isBetween =
    rest &&
    (isInGroup || isAlone) &&
    rest.seconds >= LONG_REST &&
    readGroupHeader(cleanLine(next))?.type === 'CIRCUIT';
  if (isBetween) {
    draft.addNote(line, false);
    return true;
  }
  // Apart from the last day, "Rest 60 s after each superset" is said of all.
  const isSaidOfEach = isLast && /\b(?:each|every|all|between|cada|todas|entre)\b/i.test(line);
  const isOne = rests?.length === 1;
  const isOfAllRounds =
    isOfRounds && isBehindDays && (isOne || !rests) && ((isAlone && !isInGroup) || isSaidOfEach);
  const pauseOfRounds = isOfAllRounds ? (rest?.seconds ?? readPauseForAll(line)) : undefined;
  if (pauseOfRounds && draft.restAfterRounds(pauseOfRounds, false, true)) return true;
  if (!rests || !rest) return false;
  if (isOne && (isOfRounds || isInGroup) && draft.restAfterRounds(rest.seconds, !isOfRounds)) return true;
  // Below A1 and A2 it is behind both.
  if (isOne && !rest.names && draft.restAfterRounds(rest.seconds, true)) return true;
  if (isOne && !rest.names && next.trim() && draft.restBehindPart(rest.seconds)) return true;
  // The last word on rests is for all days.
  if (isOne && !rest.names && isAlone && isBehindDays) {
    draft.restEverywhere(rest.seconds);
    return true;
  }
  if (!draft.restAfter(rests, isClosing)) return false;
  // Which lifts are the big ones is a matter of opinion.
  if (rests.some(({ names }) => names && MAIN_LIFTS.test(names))) draft.addNote(line, true);
  return true;
}

export const isInTurn = (type: ExerciseGroup['type'] | undefined) =>
  type === 'CIRCUIT' || type === 'SUPERSET';

/** Nobody needs more between the rounds of a circuit. */
const LONG_REST = 120;
export const ROUNDS = /\b(?:rounds?|rondas?|vueltas?|super(?:set|serie)s?|(?:bi|tri)series?)\b/i;
