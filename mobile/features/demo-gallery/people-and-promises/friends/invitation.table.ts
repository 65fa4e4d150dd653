/**
 * Holds the plans and times that an invitation can combine, with the types derived from them. The
 * first entry of each table is the one selected at the start, so order matters and neither table
 * may be empty.
 */
export const PLANS = [
  {
    key: 'gym',
    label: 'Gym',
    activity: 'traditional_strength_training',
    headline: 'Half an hour of weights?',
    body: 'You take the easy ones, I count.',
  },
  {
    key: 'run',
    label: 'Slow run',
    activity: 'run',
    headline: 'A run at talking pace?',
    body: 'When we can’t talk any more, we walk.',
  },
  {
    key: 'walk',
    label: 'Walk',
    activity: 'walk',
    headline: 'A walk, and coffee after?',
    body: 'An hour, flat shoes, no excuses needed.',
  },
] as const;

export const WHENS = [
  { key: 'sat', label: 'Saturday', line: 'Saturday at 10:00 AM' },
  { key: 'wed', label: 'Wednesday', line: 'Wednesday at 6:30 PM' },
  { key: 'open', label: 'You say', line: 'Whenever suits you' },
] as const;

/**
 * Derived from the table, so a new entry widens the union by itself.
 */
export type Plan = (typeof PLANS)[number];
export type When = (typeof WHENS)[number];
