/*
 * Holds the example data and accents for the two proof screens. ProofWallDemo walks through
 * SETUP_STEPS and STARTS with timers, and ResultsCarouselDemo makes a page of each entry in
 * RESULTS. The order and length of these lists therefore decide what appears when, and some of
 * them depend on each other.
 */
import { PEOPLE } from '../../kit/people';

/** White letters read on both. */
export const PROOF_ACCENT = '#0E7C66';
export const RESULTS_ACCENT = '#2563EB';

/** What making a plan consists of, with the time that each step takes. */
export const SETUP_STEPS = [
  { label: 'Reading your goal', seconds: 1.4 },
  { label: 'Choosing exercises for your equipment', seconds: 1.8 },
  { label: 'Leaving room for rest', seconds: 1.2 },
] as const;

/**
 * Day n becomes ready when step n of SETUP_STEPS is done, so there must be at least as many steps
 * as days. A fourth day with three steps would remain a placeholder.
 */
export const PLAN_DAYS = [
  { key: 'mon', day: 'Mon', title: 'Push', focus: 'Chest, shoulders, triceps', exercises: 5, relative: 0.8 },
  { key: 'wed', day: 'Wed', title: 'Pull', focus: 'Back and biceps', exercises: 5, relative: 0.7 },
  { key: 'fri', day: 'Fri', title: 'Legs', focus: 'Thighs, glutes, calves', exercises: 4, relative: 1 },
] as const;

/**
 * Matched to rows by position from the top, not to people; rows beyond the fourth fall back to
 * "earlier".
 */
export const PROOF_AGE_LABELS = ['just now', '2 min', '5 min', '9 min'] as const;

/**
 * The key into PEOPLE also serves as uid, which is the React key and the mark of the open row. A
 * person can therefore stand in STARTS only once.
 */
const start = (key: keyof typeof PEOPLE, program: string, city: string, detail: string) => ({
  uid: key,
  person: { ...PEOPLE[key], program, city, detail },
});

/** Those who come later stand first. */
export const STARTS = [
  start('grace', 'First 5 km', 'Leeds', 'Runs before work, because later never happens.'),
  start('omar', 'Strong in 30 minutes', 'Rotterdam', 'Trains at home while his daughter naps.'),
  start('sofia', 'Back to the gym', 'Turin', 'Begins again after two years, with half the weight.'),
  start('kenji', 'Push, pull, legs', 'Osaka', 'Wants his first pull-up by spring.'),
  start('mia', 'First 5 km', 'Valencia', 'Walks the hills and runs the rest.'),
  start('eddie', 'Strong in 30 minutes', 'Graz', 'Three short sessions instead of one long excuse.'),
  start('priya', 'Push, pull, legs', 'Pune', 'Logs every set by voice.'),
  start('jonas', 'Back to the gym', 'Malmö', 'Started with one machine. Now it is four.'),
] as const;

/**
 * Taken from the list itself, so the type follows whatever start returns.
 */
export type Start = (typeof STARTS)[number];

/** One person for each goal, with what they did in each of twelve weeks. */
export const RESULTS = [
  {
    goal: 'Strength',
    person: PEOPLE.aisha,
    change: '20 → 45 kg',
    what: 'Squat, for five',
    weekly: [1, 2, 2, 2, 1, 2, 3, 2, 2, 3, 2, 3],
    caption: 'Sessions a week. Week 5 was a cold.',
  },
  {
    goal: 'Running',
    person: PEOPLE.jonas,
    change: '1 → 5 km',
    what: 'Without a walk',
    weekly: [3, 4, 5, 6, 4, 7, 8, 8, 5, 9, 10, 12],
    caption: 'Kilometres a week. Every fourth one is easier.',
  },
  {
    goal: 'Weight',
    person: PEOPLE.eddie,
    change: '−4.1 kg',
    what: 'In twelve weeks',
    weekly: [2, 4, 5, 4, 3, 5, 5, 6, 4, 5, 6, 5],
    caption: 'Days a week with food logged.',
  },
  {
    goal: 'Ease',
    person: PEOPLE.grace,
    change: '8 min',
    what: 'Of stretching, most days',
    weekly: [3, 3, 4, 5, 4, 5, 5, 4, 6, 5, 6, 6],
    caption: 'Days a week on the mat.',
  },
] as const;
