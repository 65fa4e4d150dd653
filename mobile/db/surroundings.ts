import { createUuidV7 } from '#/lib/ids/recordIds';
import { openSqlite } from '#/platform/database/database';
import type { OpenOptions } from '#/platform/database/sqlite';

/**
 * What the records take from outside themselves. A test that must repeat step by step replaces these, and nothing
 * in this folder reads a clock or draws a number elsewhere.
 */
export const surroundings = {
  now: () => Date.now(),
  random: () => Math.random(),
  newRecordId: () => createUuidV7(),
  openDatabase: (options?: OpenOptions) => openSqlite('corvanta', options),
};
