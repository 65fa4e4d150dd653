/*
 * Puts together the page about one day from its texts, drawings, hero and backdrop, and leaves the
 * rendering to createValuePage. The section titles are not written here but taken from DAY_TITLES,
 * which the hero and the backdrop use as well.
 */
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { createValuePage } from '../../page-kit/createValuePage';
import { DAY_TITLES } from './day.table';
import { DayHero } from './DayHero';
import { SkyBackdrop } from './SkyBackdrop';
import { ChatVignette, MacrosVignette, RouteVignette, SharedVignette, WorkoutVignette } from './vignettes';

/**
 * Matched to DAY_TITLES by position alone, so the order here is the order of the day. Moving a
 * part without its title would put the gym under breakfast. A note or a quote is optional.
 */
const PARTS = [
  {
    body: 'Yogurt, a banana, a handful of almonds. You had the same yesterday, so it takes a press for each.',
    Drawing: MacrosVignette,
  },
  {
    body: 'Half an hour between two meetings. Press start, put the phone away, and your way is there when you come back.',
    Drawing: RouteVignette,
  },
  {
    body: 'The plan is made before you have changed. Lift, tick, rest: the clock starts by itself.',
    Drawing: WorkoutVignette,
    note: 'The bar is taken? Swap the exercise, and keep the rest.',
  },
  {
    body: 'You walk in three different towns, and keep one goal. A high five takes a second.',
    Drawing: SharedVignette,
  },
  {
    body: 'Before you turn the light off, ask Ziv. The answer comes from what you have logged, not from a magazine.',
    Drawing: ChatVignette,
    quote: 'Some five minutes of a whole day. The rest of it is yours.',
  },
];

/**
 * A part beyond the last title would get an empty one. SkyBackdrop finds its sky by looking the
 * section's name up in DAY_TITLES, so titles changed only here would no longer match.
 */
export const DayInTheLifePage = createValuePage({
  title: 'A day with it',
  lead: 'You don’t have to live in this app. It is there for a moment now and then, and out of your way otherwise. Here is a Wednesday.',
  accent: getWorkspaceMeta('activity').accent,
  Hero: DayHero,
  heroHeight: 240,
  heroGround: 'transparent',
  Backdrop: SkyBackdrop,
  sections: PARTS.map((part, index) => ({ title: DAY_TITLES[index] ?? '', ...part })),
  closing: {
    title: 'And on a bad day?',
    body: 'Log nothing. Days of rest belong to it, and tomorrow the app begins where you left it.',
    action: 'Continue',
  },
});
