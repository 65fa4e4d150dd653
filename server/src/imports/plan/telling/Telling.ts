import { hasTag } from '../../marks/MarkedLine.ts';
import { AIMS, type Tag } from '../../marks/tags.ts';
import type { IsExercise, Reading } from '../../values/Reading.ts';
import type { Weeks } from '../heads.ts';
import type { DayHead, Group, PlanEntry, PlanLine, PlanRules, Told } from '../Told.ts';

/** What else is said of sets. */
export const SETS: readonly Tag[] = [...AIMS, 'sets', 'load', 'effort', 'rest', 'tempo', 'kind'];

export const CHANGES: readonly Tag[] = ['step', 'same'];

/** Said of all days, or of all that is done. */
export const OF_EACH = /each|every|all|always|cada|tod[oa]s|siempre/i;

/** "Then", and other words that end what is done in turn. */
export const AFTERWARDS =
  /^\W*(?:(?:and|y)\s+)?(?:then|after|afterwards|finish|finally|to\s+finish|last\s+thing|luego|despu[eé]s|(?:para|al)\s+(?:acabar|terminar)|acaba|termina)(?!\p{L})|(?<!\p{L})(?:to\s+finish|para\s+(?:acabar|terminar))\W*$/iu;

const PAUSE: ReadonlySet<Tag> = new Set(['rest', 'of']);

/** What the lines of a plan have told so far, while they are read one after the other. */
export interface Telling {
  units: readonly PlanLine[];
  reading: Reading;
  isExercise: IsExercise;
  told: Told[];
  rules: PlanRules;
  /** Else "Mondays and Fridays, 15 minutes" tells how long a session takes. */
  hasWork: boolean;
  areWeeksInDays: boolean;
  weeks: Weeks | undefined;
  /** The last week that was opened, after which a further phase begins. */
  lastWeek: number;
  phaseStart: number;
  day: DayHead | undefined;
  group: OpenGroup | undefined;
  supersets: Map<string, Group>;
  /** The exercises that the next line may say more of. */
  last: PlanEntry[];
  /** Exercises above that are named without any sets, for which "week 1: 5x5" is said. */
  open: string[];
  isOpenTold: boolean;
  /** "Main lift:" stands above the weeks that follow. */
  isOfMain: boolean;
  /** Those that it names. */
  mainLifts: readonly string[];
  /** The line that says more of a week which is only called a deload. */
  furtherLine: number;
}

/** A part of a session to which further lines may belong. */
export type OpenGroup = Group & {
  /** What is said of all exercises below. */
  usual?: PlanLine;
  isEmpty?: boolean;
  depth?: number;
  works?: number;
};

export const place = (now: Telling) => ({ weeks: now.weeks, day: now.day });

/** What comes next, rests aside. */
export const findNext = (now: Telling, index: number): PlanLine | undefined =>
  now.units.slice(index + 1).find((line) => line.role !== 'talk' && !isRest(line));
const isRest = (line: PlanLine) => line.role === 'part' && line.marks.every(({ tag }) => PAUSE.has(tag));

export function isFollowedByWork(now: Telling, index: number) {
  const next = findNext(now, index);
  return next !== undefined && ['work', 'day', 'part'].includes(next.role);
}

/** Whether it stands in the same paragraph as what is done. */
export function isBelowWork(now: Telling, index: number) {
  const start = now.units.findLastIndex(({ isApart }, at) => isApart && at <= index);
  return now.units.slice(start, index).some(({ role }) => ['week', 'day', 'work'].includes(role));
}

export function listBelow(now: Telling, index: number) {
  const below = now.units.slice(index + 1);
  const end = below.findIndex(
    ({ role, isApart, text }, at) => role !== 'work' || (isApart && at > 0) || AFTERWARDS.test(text),
  );
  return end < 0 ? below : below.slice(0, end);
}

export const saysWork = (line: PlanLine) =>
  hasTag(line, 'same', 'step', 'sets', 'load', 'effort', ...AIMS) && !hasTag(line, 'week', 'day', 'often');
