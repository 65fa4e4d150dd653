import { createSlot } from '#/lib/stores/createSlot';

/** The assistant that plans routes from a wish in words. Without it there is no card. */
export const routePlanner = createSlot<{ plan?: (wish: string) => void }>({});
