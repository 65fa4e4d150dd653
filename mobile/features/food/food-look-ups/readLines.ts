import type { FoodEngine } from '@corvanta/shared/src/food-engine/FoodEngine';
import { findPendingRequests } from '@corvanta/shared/src/food-engine/pendingRequests';
import { type ReadOptions, readDescription } from '@corvanta/shared/src/food-engine/readDescription';
import type {
  DescribeLine,
  DescribeReading,
  LineEdits,
  ResolvedLookups,
} from '@corvanta/shared/src/food-engine/types';
import { getFoodEngine } from './getFoodEngine';
import { menuChoices } from './menuChoices';
import { getSourceDefaults } from './sourceDefaults';

const SHORTEST_QUERY = 2;

/** Always the same, since what a line is read from tells whether it has to be read again. */
const NO_EDITS: LineEdits = {};
const NO_LOOKUPS: ResolvedLookups = new Map();

/** What the lines of a described meal mean. The same lines, edits and look-ups always give the same reading. */
export const readLines = (
  lines: readonly DescribeLine[],
  edits: LineEdits = NO_EDITS,
  resolved: ResolvedLookups = NO_LOOKUPS,
  engine: FoodEngine = getFoodEngine(),
  options: ReadOptions = {},
): DescribeReading =>
  readDescription(lines, edits, resolved, engine, {
    usualSources: getSourceDefaults(),
    menuChoices: menuChoices.getSnapshot(),
    ...options,
  });

/** Reads one text, such as a search. Nothing while it is too short to mean something. */
export function readQuery(
  text: string,
  engine?: FoodEngine,
  options?: ReadOptions,
): DescribeReading | undefined {
  if (text.trim().length < SHORTEST_QUERY) return undefined;
  return readLines([{ id: 'query', text }], NO_EDITS, NO_LOOKUPS, engine, options);
}

/** The look-ups that a reading still needs. */
export const pendingRequests = (
  reading: DescribeReading,
  lines: readonly DescribeLine[],
  resolved: ResolvedLookups,
  engine: FoodEngine = getFoodEngine(),
) => findPendingRequests(reading, lines, resolved, engine);
