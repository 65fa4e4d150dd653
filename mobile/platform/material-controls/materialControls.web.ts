import type { MaterialControls } from './MaterialControls';

/** Browsers have no such toolkit. */
export const materialControls: MaterialControls | null = null;
