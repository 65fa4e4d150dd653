import type { FoodEngine } from '@corvanta/shared/src/food/food-engine/FoodEngine';
import { findPendingRequests } from '@corvanta/shared/src/food/food-engine/pendingRequests';
import { type ReadOptions, readDescription } from '@corvanta/shared/src/food/food-engine/readDescription';
import type {
  DescribeLine,
  DescribeReading,
  LineEdits,
  ResolvedLookups,
} from '@corvanta/shared/src/food/food-engine/types';
import { getFoodEngine } from './getFoodEngine';
import { menuChoices } from './menuChoices';
import { getSourceDefaults } from './sourceDefaults';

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

/** The look-ups that a reading still needs. */
export const pendingRequests = (
  reading: DescribeReading,
  lines: readonly DescribeLine[],
  resolved: ResolvedLookups,
  engine: FoodEngine = getFoodEngine(),
) => findPendingRequests(reading, lines, resolved, engine);
