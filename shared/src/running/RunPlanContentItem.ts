import type { RunningPlanContentKindEnum } from '../api/valueSets/runningPlanContentKindEnum.generated.ts';

/** What there is to read about a kind of run, or about a phase of a plan. */
export interface RunPlanContentItem {
  kind: RunningPlanContentKindEnum;
  /** `runSessionKey` gives that of a run; a phase has its name. */
  key: string;
  title: string;
  body: string;
}
