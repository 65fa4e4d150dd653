/*
 * Builds the shared database from the local schema; the arrows look up surroundings at each call,
 * not on import.
 */
import { createDatabase } from './record/createDatabase';
import { localSchema } from './schema';
import { surroundings } from './surroundings';

/** The one database of the process. */
export const database = createDatabase({
  schema: localSchema,
  openSqlite: (options) => surroundings.openDatabase(options),
  random: () => surroundings.random(),
});
