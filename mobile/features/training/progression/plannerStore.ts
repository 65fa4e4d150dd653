import type { ProgressionContext } from '@corvanta/shared/src/training/progression/ProgressionContext';
import { createExternalStore } from '#/lib/stores/createExternalStore';

export type Planner =
  | { at: 'loading' }
  /** The history could not be read: what the sets show already stays. */
  | { at: 'failed' }
  | { at: 'ready'; context: ProgressionContext };

/** What the open workout is planned by. */
export const plannerStore = createExternalStore<Planner>({ initialValue: { at: 'loading' } });
