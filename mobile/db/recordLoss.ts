import { database } from './database';
import { REPLACES_DAMAGED } from './record/openWithSchema';

/** Whether a damaged database was replaced and the person hasn't been told yet. */
export const isRecordLossUntold = async () => (await database.marks.get(REPLACES_DAMAGED)) !== null;

export const noteRecordLossTold = () => database.write(() => database.marks.remove(REPLACES_DAMAGED));
