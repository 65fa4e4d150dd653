import { createUuidV7 } from '#/lib/ids/recordIds';
import { openSqlite } from '#/platform/database/database';
import type { OpenOptions } from '#/platform/database/sqlite';

/**
 * The clock, random numbers and other things that the records need from outside. Tests replace them to repeat a run
 * exactly, so nothing in this folder may get them elsewhere.
 */
export const surroundings = {
  now: () => Date.now(),
  random: () => Math.random(),
  newRecordId: () => createUuidV7(),
  openDatabase: (options?: OpenOptions) => openSqlite('corvanta', options),
};
