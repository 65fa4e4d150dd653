import type {
  DiscoverContentItem,
  DiscoverSection,
} from '@corvanta/shared/src/training/discover/DiscoverFeed';
import type { PicksRequest } from '@corvanta/shared/src/training/find-program/findProgramFlow';
import { PROGRAM_FITS, type ProgramFit } from './programFits.table.ts';

/** What each wish is called on a shelf of its own, and as the reason for a program. */
const WISHES: Readonly<Record<string, readonly [shelf: string, reason: string]>> = {
  wholeBody: ['For the whole body', 'Trains all of you'],
  chest: ['For your chest', 'Much for the chest'],
  back: ['For your back', 'Much for the back'],
  arms: ['For your arms', 'Much for the arms'],
  core: ['For your core', 'Much for the core'],
  glutes: ['For your glutes', 'Glutes come first'],
  legs: ['For your legs', 'Strong legs'],
  heavyLifts: ['Heavy lifts', 'Made for heavy bars'],
  stamina: ['For more stamina', 'Gets you out of breath'],
  mobility: ['To move freely', 'Makes you move freely'],
  littleTime: ['When time is short', 'Short sessions'],
  changingWeeks: ['For weeks that change', 'Waits when you can’t'],
  travelling: ['Comes along on trips', 'Fits into a hotel room'],
  returning: ['To find your way back', 'Begins gently'],
  sitting: ['Against all that sitting', 'Undoes long days in chairs'],
  soreJoints: ['Kind to your joints', 'Calm on the joints'],
  running: ['Beside your runs', 'Leaves legs for running'],
  smallChildren: ['While the children nap', 'Can be interrupted'],
};

const LEVELS = ['Beginner', 'Intermediate', 'Advanced'];
const MOST_BEST = 4;
const MOST_SHELVES = 3;
const FIFTY = 50;

interface Scored {
  item: DiscoverContentItem;
  fit: ProgramFit;
  score: number;
}

/** Shelves of programs that fit, the best first. Where somebody can't train with a program, it is left out. */
export function recommendPrograms(
  request: PicksRequest,
  programs: readonly DiscoverContentItem[],
): DiscoverSection[] {
  const { workoutLocation, programInterests, programCircumstances } = request;
  const wishes = [...programInterests, ...programCircumstances];
  const scored = programs
    .flatMap((item): Scored | [] => {
      const fit = PROGRAM_FITS[item.slug ?? ''];
      if (!fit || (workoutLocation && !fit.places.includes(workoutLocation))) return [];
      return { item, fit, score: scoreProgram(item, fit, request) };
    })
    .toSorted((a, b) => b.score - a.score);
  const fulfils = ({ fit }: Scored, wish: string) =>
    fit.interests.includes(wish) || fit.circumstances.includes(wish);
  const withReason = (
    one: Scored,
    wish = wishes.find((each) => fulfils(one, each)),
  ): DiscoverContentItem => ({
    ...one.item,
    reasonText: (wish && WISHES[wish]?.[1]) ?? null,
  });

  const best = scored.slice(0, MOST_BEST).map((one) => withReason(one));
  // Each shelf begins with a program that no other begins with, as long as there is one.
  const leaders = new Set(scored.slice(0, 1));
  const shelves = wishes.flatMap((wish) => {
    const fitting = scored.filter((one) => fulfils(one, wish));
    const ordered = fitting.toSorted((a, b) => Number(leaders.has(a)) - Number(leaders.has(b)));
    const title = WISHES[wish]?.[0];
    if (!title || !ordered[0] || ordered.length < 2) return [];
    leaders.add(ordered[0]);
    return toSection(
      wish,
      title,
      ordered.map((one) => withReason(one, wish)),
    );
  });
  const others = scored.slice(MOST_BEST).map((one) => withReason(one));
  return [
    ...(best.length > 0 ? [toSection('best', 'Your best matches', best)] : []),
    ...shelves.slice(0, MOST_SHELVES),
    ...(others.length > 1 ? [toSection('others', 'Also worth a look', others)] : []),
  ];
}

function scoreProgram(item: DiscoverContentItem, fit: ProgramFit, request: PicksRequest): number {
  const shared = (some: readonly string[], others: readonly string[]) =>
    some.filter((one) => others.includes(one)).length;
  const level = LEVELS.findIndex((one) => item.programExperienceLevel?.startsWith(one));
  const wanted = LEVELS.indexOf(request.experienceLevel ?? '');
  const distance = level < 0 || wanted < 0 ? 0.5 : Math.abs(level - wanted);
  const texts = `${item.title} ${item.description}`.toLowerCase();
  const noted = (request.programNeedsNote ?? '').toLowerCase().match(/[a-z]{4,}/g) ?? [];
  const isForOlder = fit.circumstances.includes('soreJoints') && (request.age ?? 0) >= FIFTY;
  return (
    3 * shared(request.programInterests, fit.interests) +
    3 * shared(request.programCircumstances, fit.circumstances) +
    2 * shared(request.fitnessGoals, fit.goals) +
    noted.filter((word) => texts.includes(word)).length +
    (isForOlder ? 3 : 0) -
    2 * distance +
    (item.ratingAverage ?? 0) / 10
  );
}

const toSection = (id: string, title: string, items: DiscoverContentItem[]): DiscoverSection => ({
  discoverSectionId: `picks-${id}`,
  title,
  sectionType: 'PersonalizedForYou',
  contentType: 'Programs',
  layout: 'HorizontalScroll',
  totalAvailable: items.length,
  items,
});
