import { createSlot } from '#/lib/stores/createSlot';

/** What later features do once a finished workout is posted. */
export const workoutPostPlaces = createSlot<{ askForReview: () => void }>({ askForReview: () => {} });
