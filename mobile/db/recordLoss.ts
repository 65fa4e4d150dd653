import { database } from './database';
import { REPLACES_DAMAGED } from './record/openWithSchema';

/** The database was damaged and begun anew, and nobody has told the person yet. */
export const isRecordLossUntold = async () => (await database.marks.get(REPLACES_DAMAGED)) !== null;

export const noteRecordLossTold = () => database.write(() => database.marks.remove(REPLACES_DAMAGED));
