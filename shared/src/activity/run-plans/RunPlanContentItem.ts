/** Something to read beside a plan: of our own, or on somebody else's page. */
export type RunPlanContentItem = RunPlanText | RunPlanPage | RunPlanLink;

/** About a kind of run, or about a phase of a plan. */
export interface RunPlanText {
  kind: 'Session' | 'Phase';
  /** `runSessionKey` gives that of a run; a phase has its name. */
  key: string;
  title: string;
  body: string;
}

/** About running as a whole. */
export interface RunPlanPage extends Ordered {
  kind: 'Page';
  contentDocumentId: string;
  title: string;
  body: string;
}

export interface RunPlanLink extends Ordered {
  kind: 'Link';
  url: string;
  title: string;
}

interface Ordered {
  /** 0 by default. */
  displayOrder?: number | null;
}
