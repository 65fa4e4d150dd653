import { createExternalStore } from '#/lib/stores/createExternalStore';
import { keepDeviceItem, peekDeviceItem } from '#/lib/stores/deviceItems';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { reportTourSeen } from '#/features/tours/seen/reportTourSeen';

export const CORVANTA_TOUR_STORAGE_PREFIX = 'corvanta-tour/';
const TOUR_SECONDARY_STORAGE_PREFIX = 'corvanta-tour-state/';
const WALKTHROUGHS = 'cv-walkthroughs';

export const tourSeenKey = (id: string) => `${CORVANTA_TOUR_STORAGE_PREFIX}${id}/seen`;

/** A way through the controls of one screen, one after another. */
export interface TourDefinition {
  id: string;
  steps: readonly string[];
  isStep: (key: string) => boolean;
  hasSeen: () => Promise<boolean>;
  markSeen: () => Promise<void>;
}

/** Counts the tours that were seen since the start. */
export const toursSeen = createExternalStore({ initialValue: 0 });

function defineTour({ id, steps }: Pick<TourDefinition, 'id' | 'steps'>): TourDefinition {
  const seenKey = tourSeenKey(id);
  const keys = new Set(steps);
  return {
    id,
    steps,
    isStep: (key) => keys.has(key),
    hasSeen: async () => (await keyValueStore.get(seenKey)) === 'true',
    async markSeen() {
      await keyValueStore.set(seenKey, 'true');
      toursSeen.update((count) => count + 1);
      reportTourSeen(id);
    },
  };
}

export const completedWorkoutTour = defineTour({
  id: 'completed-workout',
  steps: ['figures', 'next'],
});

export const workoutPostDetailsTour = defineTour({
  id: 'workout-post-details',
  steps: ['audience'],
});

export const activeWorkoutTour = defineTour({ id: 'active-workout', steps: ['sets'] });

export const dududaruTour = defineTour({
  id: 'dududaru',
  steps: ['search', 'filter', 'categories'],
});

export const discoverTour = defineTour({ id: 'discover', steps: ['search', 'doors'] });

/** How people move between their workspaces. */
export const superNavTour = defineTour({ id: 'super-nav', steps: ['swipe', 'hold', 'chat'] });

/** What stands in the tab bar. */
export const navigationWelcomeTour = defineTour({ id: 'navigation-welcome', steps: ['tabs'] });

/** Where a workout begins. */
export const workoutLaunchTour = defineTour({ id: 'workout-launch', steps: ['offer'] });

/** How hard a set was. */
export const effortRingTour = defineTour({ id: 'effort-ring', steps: ['badge'] });

export const groupExercisesTour = defineTour({ id: 'group-exercises', steps: ['group'] });

/** How a share card is made. */
export const createVaviTour = defineTour({
  id: 'create-vavi',
  steps: ['looks', 'stickers', 'text', 'finish'],
});

/** How a pet is dressed. */
export const revuruMakerTour = defineTour({ id: 'revuru-maker', steps: ['photo', 'pieces', 'save'] });

/** Every tour of the app. */
export const TOUR_REGISTRY: readonly TourDefinition[] = [
  superNavTour,
  navigationWelcomeTour,
  workoutLaunchTour,
  activeWorkoutTour,
  effortRingTour,
  groupExercisesTour,
  completedWorkoutTour,
  workoutPostDetailsTour,
  dududaruTour,
  discoverTour,
  createVaviTour,
  revuruMakerTour,
];

/** Lets all tours show again, until the account tells which ones its owner has seen. Returns how many keys went. */
export async function resetTourWorkflows(): Promise<number> {
  const all = await keyValueStore.keys().catch(() => []);
  const keys = new Set([
    ...TOUR_REGISTRY.map(({ id }) => tourSeenKey(id)),
    ...all.filter(
      (key) => key.startsWith(CORVANTA_TOUR_STORAGE_PREFIX) || key.startsWith(TOUR_SECONDARY_STORAGE_PREFIX),
    ),
  ]);
  await keyValueStore.removeMany([...keys]);
  return keys.size;
}

/** People can switch all tours off. */
export const areWalkthroughsDisabled = () => peekDeviceItem(WALKTHROUGHS) === 'off';
export const setWalkthroughsDisabled = (isOff: boolean) => keepDeviceItem(WALKTHROUGHS, isOff ? 'off' : 'on');
