import type { ServerModule } from './context.ts';
import { health } from './health.ts';

/** Every part of the server. What comes first wins nothing: the router prefers a literal segment to a placeholder. */
export const modules: ServerModule[] = [health];
