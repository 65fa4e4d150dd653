/** The red of the journal's pen. */
export const PACT_ACCENT = '#D2553F';

export const PACT_ACTIONS = ['train', 'run', 'walk 8,000 steps', 'get to a class'] as const;
export const PACT_WEEK_OPTIONS = [4, 6, 8, 12] as const;

export const PACT_STAKE_SUGGESTIONS = [
  {
    label: 'A wedding in October',
    text: 'my sister gets married in October and I want to feel good in those photos.',
  },
  {
    label: 'Keeping up with my kids',
    text: 'I want to be the one leading up the hill, not the one waiting at the bottom.',
  },
  {
    label: 'I said it out loud',
    text: 'I told my brother I would out-train him this year, out loud, in front of people.',
  },
] as const;

const MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];
const WEEKDAYS = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];

/** Calendar days, so that the time of day stays when the clocks change. */
export function addWeeks(date: Date, weeks: number): Date {
  const later = new Date(date);
  later.setDate(later.getDate() + 7 * weeks);
  return later;
}

/** "Friday 3 October" */
export const formatDeadline = (date: Date) =>
  `${WEEKDAYS[date.getDay()]} ${date.getDate()} ${MONTHS[date.getMonth()]}`;

/** "3 October 2025" */
export const formatSignedOn = (date: Date) =>
  `${date.getDate()} ${MONTHS[date.getMonth()]} ${date.getFullYear()}`;

interface Pact {
  action: string;
  /** A week. */
  times: number;
  weeks: number;
  deadline: string;
}

export function buildPactSentence({ action, times, weeks, deadline }: Pact): string {
  const often = times <= 1 ? 'once a week' : times === 2 ? 'twice a week' : `${times} times a week`;
  return `I will ${action} ${often} for the next ${weeks} weeks, until ${deadline}.`;
}

/** Empty without a reason. The word "I" stays a capital, also in "I'm". */
export function buildStakesSentence(reason: string): string {
  const text = reason.trim();
  if (!text) return '';
  const said = /^I(?![\p{L}\p{N}])/u.test(text) ? text : text.charAt(0).toLowerCase() + text.slice(1);
  return `I am doing it because ${said}`;
}
