import type { ComponentType } from 'react';
import { createSlot } from '#/lib/stores/createSlot';

export interface DndBenchmarkProps {
  label: string;
  /** It has told its result. */
  onEnd: () => void;
}

/** Measures how the list of exercises folds for a drag. The hidden menu fills the place, and then opens the tab. */
export const dndBenchmark = createSlot<{ Benchmark?: ComponentType<DndBenchmarkProps> }>({});
