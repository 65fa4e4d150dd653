import type { CoachingAssignmentKindEnum } from '../api/valueSets/coachingAssignmentKindEnum.generated.ts';
import { type Phrase, phrase } from '../localization/phrase.ts';

type Kind = CoachingAssignmentKindEnum;

/** What coaching says, in the same words for both sides. */
export const COACH_TABS = [
  { key: 'clients', label: phrase('Clients') },
  { key: 'library', label: phrase('Library') },
  { key: 'squads', label: phrase('Squads') },
  { key: 'setup', label: phrase('Setup') },
] as const;

export const MY_COACH_TITLE = phrase('My coach');

export const MY_COACH_SECTIONS = {
  now: phrase('From your coach'),
  later: phrase('Coming up'),
  targets: phrase('Your targets'),
  sharing: phrase('What your coach sees'),
} as const;

export const DEMO_BADGE = phrase('Demo');

/** What a day is planned around comes first. */
export const PLAN_KIND_ORDER: readonly Kind[] = ['PROGRAM', 'RUN_PLAN', 'MEAL_PLAN', 'WORKOUT'];

export const ASSIGNMENT_KIND_META = {
  PROGRAM: { icon: 'calendar-outline', label: phrase('Program') },
  WORKOUT: { icon: 'barbell-outline', label: phrase('Workout') },
  MEAL_PLAN: { icon: 'restaurant-outline', label: phrase('Meal plan') },
  RUN_PLAN: { icon: 'walk-outline', label: phrase('Run plan') },
} as const satisfies Record<Kind, { icon: string; label: Phrase }>;

export const COACHING_LABELS = {
  setByCoach: phrase('set by your coach'),
  notCounted: phrase('not counted'),
  noCountedGoals: phrase('No goal counts towards adherence'),
  countedGoals: (counted: number, active: number) =>
    phrase('{counted} of {active} goals count', { counted, active }),
  onItNow: phrase('On it now'),
  demoClientLine: phrase('Demo client'),
  noTargets: phrase('No targets yet'),
  statusWithPace: (label: Phrase, pacePercent?: number | null) =>
    pacePercent === null || pacePercent === undefined
      ? label
      : phrase('{status} · {percent}% pace', { status: label, percent: Math.round(pacePercent) }),
  paceBasis: (pacePercent: number) =>
    phrase('{percent}% of goal pace over the last 7 days', { percent: Math.round(pacePercent) }),
} as const;

export const COACHING_TOASTS = {
  assigned: (name: string) => phrase('{name} has it now', { name }),
  assignedToClients: (count: number) =>
    count === 1 ? phrase('1 client has it now') : phrase('{count} clients have it now', { count }),
  rescheduled: (title: string) => phrase('{title} has a new start date', { title }),
  demoClientsAdded: phrase('Demo clients added'),
  demoClientsRemoved: phrase('Demo clients removed'),
  goalAdded: phrase('Goal added'),
  goalUpdated: phrase('Goal saved'),
} as const;

interface EmptyCopy {
  title: Phrase;
  body: Phrase;
}

const EMPTY_KINDS: Readonly<Record<Kind, EmptyCopy>> = {
  PROGRAM: {
    title: phrase('No programs yet'),
    body: phrase('Write a program once, and give it to as many clients as you like.'),
  },
  WORKOUT: {
    title: phrase('No workouts yet'),
    body: phrase('Single workouts are for a hotel gym, a test, or a day between programs.'),
  },
  MEAL_PLAN: { title: phrase('No meal plans yet'), body: phrase('Plan a week of meals, and hand it on.') },
  RUN_PLAN: { title: phrase('No run plans yet'), body: phrase('Plan the way to a race, and hand it on.') },
};

export const COACHING_EMPTY = {
  noClients: {
    title: phrase('Your first client'),
    body: phrase('Invite somebody, and their training, food and goals come together here.'),
  },
  noSearchMatch: (query: string): EmptyCopy => ({
    title: phrase('Nothing found for “{query}”', { query }),
    body: phrase('Nobody has that name or username.'),
  }),
  libraryKind: (kind: Kind): EmptyCopy => EMPTY_KINDS[kind],
} as const;

/** A question before something ends, and what is said once it has. */
export interface ConfirmCopy {
  title: Phrase;
  body: Phrase;
  confirm: Phrase;
  done: Phrase;
}

export const COACHING_CONFIRM = {
  removeAssignment: (title: string, clientName: string): ConfirmCopy => ({
    title: phrase('Remove {title}?', { title }),
    body: phrase('It leaves {name}’s phone. What they have logged stays.', { name: clientName }),
    confirm: phrase('Remove'),
    done: phrase('{title} removed', { title }),
  }),
  /** For the coach. */
  endCoaching: (clientName: string): ConfirmCopy => ({
    title: phrase('End coaching {name}?', { name: clientName }),
    body: phrase(
      'You lose access to their data at once. Their plans and history stay theirs. They pay you nothing more: open payment links are taken back, and subscriptions stop.',
    ),
    confirm: phrase('End coaching'),
    done: phrase('Coaching ended'),
  }),
  /** For the client. */
  leaveCoach: (coachName: string): ConfirmCopy => ({
    title: phrase('End coaching with {name}?', { name: coachName }),
    body: phrase(
      'From that moment {name} sees no more of you than others do. Your plans and history stay yours. You pay nothing more: what renews by itself stops.',
      { name: coachName },
    ),
    confirm: phrase('End coaching'),
    done: phrase('Coaching ended'),
  }),
  archiveGoal: (goalName: string): ConfirmCopy => ({
    title: phrase('Archive {goal}?', { goal: goalName }),
    body: phrase('It leaves your client’s list. What was logged stays.'),
    confirm: phrase('Archive'),
    done: phrase('Goal archived'),
  }),
} as const;

export const COACHING_ACTIONS = { newSquad: phrase('New squad') } as const;
