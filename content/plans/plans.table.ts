/** A plan as somebody wrote it: the text of the same name, and where else it can be found. */
export interface PlanSample {
  name: string;
  /** The page or post that shows it. */
  url?: string;
  /** A photo or a document of it, in this folder. */
  file?: string;
}

export const PLAN_SAMPLES: readonly PlanSample[] = [
  { name: 'push-pull-legs' },
  { name: 'linear-strength' },
  { name: 'either-or', url: 'https://example.com/plans/busy-parent' },
  { name: 'supersets' },
  { name: 'typing-errors' },
  { name: 'three-phases' },
  { name: 'next-week' },
  { name: 'training-log' },
  { name: 'assistant' },
  { name: 'table' },
  { name: 'shorthand' },
  { name: 'post', url: 'https://x.com/corvanta/status/1871234567890123456' },
  { name: 'whiteboard', file: 'whiteboard.webp' },
  { name: 'coach-sheet', file: 'coach-sheet.pdf' },
];
