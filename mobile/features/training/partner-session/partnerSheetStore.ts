import { createExternalStore } from '#/lib/stores/createExternalStore';
import type { TrainTogetherRequest } from '#/shell/requests/trainTogether';

/** What the sheet was opened for; null while it is closed. */
export const partnerSheetStore = createExternalStore<TrainTogetherRequest | null>({ initialValue: null });
