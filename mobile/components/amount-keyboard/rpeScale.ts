import { phrase } from '@corvanta/shared/src/localization/phrase';
/** How hard a set felt, easiest first. */
export const RPE_OPTIONS = [
  { label: phrase('1-4 (Easy)'), value: 3, emoji: '😊' },
  { label: phrase('5-6 (Moderate)'), value: 5, emoji: '😎' },
  { label: phrase('7-8 (Hard)'), value: 7, emoji: '🥵' },
  { label: phrase('9-10 (Max Effort)'), value: 9, emoji: '☠️' },
] as const;

const COLORS = [
  { from: 9, color: 'hsl(0, 72%, 50%)', hex: '#dc2626' },
  { from: 7, color: 'hsl(263, 70%, 50%)', hex: '#7c3aed' },
  { from: 5, color: 'hsl(38, 92%, 44%)', hex: '#d97706' },
] as const;

const EASY = { color: 'hsl(142, 72%, 38%)', hex: '#16a34a' };

const colorOf = (rpe: number) => COLORS.find(({ from }) => rpe >= from) ?? EASY;

export const getRpeHexColor = (rpe: number) => colorOf(rpe).hex;

export function getRpeOptionForValue(rpe: number | null | undefined) {
  if (rpe === null || rpe === undefined) return null;
  return RPE_OPTIONS.findLast(({ value }) => rpe >= value) ?? RPE_OPTIONS[0];
}

/** The numbers that a label begins with: "1-4". */
export const getRpeRangeLabel = (label: string) => /^[\d-]*/.exec(label)?.[0] ?? '';

/** To failure means that nothing was left, whatever was logged. */
export const FAILURE_SET_TYPE_EFFORT_RPE = 10;

interface EffortRing {
  rpeValue: number | null;
  rpePlaceholder: number | null;
}

export function getSetTypeEffortRingValues({
  setType,
  rpeValue,
  rpePlaceholder,
}: {
  setType?: string | null | undefined;
  rpeValue?: number | null | undefined;
  rpePlaceholder?: number | null | undefined;
}): EffortRing {
  return setType === 'failure'
    ? { rpeValue: FAILURE_SET_TYPE_EFFORT_RPE, rpePlaceholder: null }
    : { rpeValue: rpeValue ?? null, rpePlaceholder: rpePlaceholder ?? null };
}
