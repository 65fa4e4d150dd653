export interface MiniBarSegment {
  key: string;
  value: number;
  color: string;
}

/** One day in a small chart: what was done, or what is planned or was missed. */
export interface MiniBar {
  key: string;
  kind: 'planned' | 'missed' | 'done';
  planned?: number | undefined;
  segments?: readonly MiniBarSegment[] | undefined;
  /** Colours of dots above the bar. */
  dots?: readonly string[] | undefined;
  label?: string | undefined;
}

export const miniBarValue = ({ kind, planned = 0, segments = [] }: MiniBar): number =>
  kind === 'done' ? segments.reduce((sum, { value }) => sum + value, 0) : planned;
