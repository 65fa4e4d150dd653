import type { DiscoverSection } from '@corvanta/shared/src/training/discover/DiscoverFeed';

type Section = Omit<DiscoverSection, 'discoverSectionId' | 'items' | 'totalAvailable' | 'displayOrder'> & {
  /** By slug, each with why it is offered. */
  picks: Readonly<Record<string, string>>;
};

/** The shelves of Discover, from top to bottom. */
export const DISCOVER_SECTIONS: readonly Section[] = [
  {
    internalName: 'hero',
    title: 'Start here',
    sectionType: 'HeroFeatured',
    contentType: 'Programs',
    layout: 'HeroBanner',
    maxItems: 3,
    picks: {
      'three-days-strong': 'Most people begin with this one',
      'twelve-weeks-to-heavy': 'For when you want numbers to go up',
      'engine-room': 'Four weeks you will feel on the stairs',
    },
  },
  {
    internalName: 'half-an-hour',
    title: 'Half an hour is enough',
    subtitle: 'Short workouts that leave nothing out',
    sectionType: 'EditorialCollection',
    contentType: 'Workouts',
    layout: 'HorizontalScroll',
    maxItems: 8,
    picks: {
      'twelve-moves': 'Train along with a video',
      'twenty-minute-sweat': 'No equipment at all',
      'lunch-break-upper-body': 'Two dumbbells are enough',
      'kettlebell-circuit': 'One weight for everything',
      'core-in-ten': 'Ten minutes on a mat',
      'hotel-room': 'Quiet enough for a hotel',
      'morning-mobility': 'Before the first coffee',
    },
  },
  {
    internalName: 'trending',
    title: 'What others do this week',
    sectionType: 'Trending',
    contentType: 'Mixed',
    layout: 'HorizontalScroll',
    maxItems: 8,
    picks: {
      'anywhere-at-all': 'Started most often this week',
      'glutes-and-hamstrings': 'Finished by nine in ten',
      'summer-build': 'Begun by many in this season',
      'run-walk-run': 'The gentlest way into running',
      'barbell-basics': 'Three lifts, nothing else',
      'sheet-pan-salmon': 'Cooked by many after training',
    },
  },
  {
    internalName: 'get-stronger',
    title: 'Get stronger',
    subtitle: 'Plans that know your next weight',
    sectionType: 'CategorySpotlight',
    contentType: 'Mixed',
    layout: 'Grid2Col',
    maxItems: 6,
    picks: {
      'training-max-waves': 'Each set follows from your own best',
      'heavy-singles': 'Find out where you stand',
      'pull-up-ladder': 'Towards the first pull-up, or the tenth',
      'push-and-pull-supersets': 'Half the rest, all the work',
      'leg-day-long': 'For people who like stairs too much',
    },
  },
  {
    internalName: 'feel-good',
    title: 'Feel good again',
    sectionType: 'CategorySpotlight',
    contentType: 'Mixed',
    layout: 'VerticalList',
    maxItems: 6,
    picks: {
      'strong-after-fifty': 'Calm, and explained at length',
      'back-that-holds': 'For everybody who sits all day',
      'stretch-after-anything': 'Fits behind any workout',
      'run-and-lift': 'Keeps runners in one piece',
      'first-day-at-the-gym': 'Six machines that show you around',
    },
  },
  {
    internalName: 'winter',
    title: 'Winter at home',
    sectionType: 'NewReleases',
    contentType: 'Workouts',
    layout: 'HorizontalScroll',
    isActive: false,
    maxItems: 6,
    picks: {
      'bands-only': 'Fits into a drawer',
      'your-way-full-body': 'You choose, we plan',
      'arms-race': 'For long evenings',
      'partner-medicine-ball': 'Good against bad days',
      'rowing-pyramid': 'If there is a rower in the cellar',
    },
  },
];
