import type { SetType } from '../../measurements/WorkoutDataEntry.ts';

type BadgeColours = { warning?: string; error?: string; textTertiary?: string };

type Badge = { label: string; themeColour?: keyof BadgeColours; colour: string };

const BADGES: Partial<Record<SetType, Badge>> = {
  warmup: { label: 'W', themeColour: 'warning', colour: '#F59E0B' },
  dropset: { label: 'D', colour: '#8B5CF6' },
  myorep: { label: 'M', colour: '#14B8A6' },
  failure: { label: 'F', themeColour: 'error', colour: '#EF4444' },
};

const WORKING_SET: Omit<Badge, 'label'> = { themeColour: 'textTertiary', colour: '#6B7280' };

const badgeOf = (setType: SetType | null | undefined) => (setType ? BADGES[setType] : undefined);

/** The letter that marks a special set instead of its number, or null for a working set. */
export const getSetTypeLabel = (setType: SetType | null | undefined) => badgeOf(setType)?.label ?? null;

export function getSetTypeColor(setType: SetType | null | undefined, theme?: BadgeColours | null): string {
  const { themeColour, colour } = badgeOf(setType) ?? WORKING_SET;
  return (themeColour && theme?.[themeColour]) || colour;
}
