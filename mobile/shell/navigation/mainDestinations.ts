import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import type { IconName } from '#/components/type/Icon';
import type { WorkspaceKey } from '../workspaces/workspaceKey';

export interface MainDestination {
  /** The tab's route name. */
  key: MainDestinationKey;
  label: Phrase;
  icon: IconName;
  activeIcon: IconName;
  description: Phrase;
}

export type MainDestinationKey = 'TodayTab' | 'WorkoutTab' | 'NutritionTab' | 'FeedTab' | 'ProfileTab';

/** The main tabs, in their order. */
export const MAIN_DESTINATIONS: readonly MainDestination[] = [
  {
    key: 'TodayTab',
    label: phrase('Today'),
    icon: 'today-outline',
    activeIcon: 'today',
    description: phrase('Your goals and habits, day by day.'),
  },
  {
    key: 'WorkoutTab',
    label: phrase('Train'),
    icon: 'play-outline',
    activeIcon: 'play',
    description: phrase('Workouts, programs, and cardio.'),
  },
  {
    key: 'NutritionTab',
    label: phrase('Fuel'),
    icon: 'restaurant-outline',
    activeIcon: 'restaurant',
    description: phrase('Food diary, meal plans, and recipes.'),
  },
  {
    key: 'FeedTab',
    label: phrase('Squads'),
    icon: 'people-outline',
    activeIcon: 'people',
    description: phrase('Your people and squad chat.'),
  },
  {
    key: 'ProfileTab',
    label: phrase('You'),
    icon: 'person-outline',
    activeIcon: 'person',
    description: phrase('Your profile, progress, and settings.'),
  },
];

/** These routes have no tab of their own. The Train tab is highlighted while one is open. */
const TRAIN_ROUTES = ['DiscoverTab', 'DududaruTab', 'ProgramsTab'];

/** The tab that stands for a route of the main tabs. */
export const mainDestinationForRoute = (route: string): string =>
  TRAIN_ROUTES.includes(route) ? 'WorkoutTab' : route;

export const isMainDestinationKey = (route: string): route is MainDestinationKey =>
  MAIN_DESTINATIONS.some(({ key }) => key === route);

/** The workspace whose content a main tab shows. */
export function workspaceForMainRoute(route: string): WorkspaceKey {
  if (route === 'NutritionTab') return 'nutrition';
  return route === 'TodayTab' ? 'goals' : 'workout';
}

export type WorkspaceDestination =
  | { kind: 'tab'; screen: MainDestinationKey }
  | { kind: 'chat' }
  | { kind: 'pane' }
  | { kind: 'feature'; feature: WorkspaceKey };

/** How to reach a workspace that has no pane. */
export function destinationForWorkspace(key: WorkspaceKey): WorkspaceDestination {
  switch (key) {
    case 'workout':
      return { kind: 'tab', screen: 'WorkoutTab' };
    case 'nutrition':
      return { kind: 'tab', screen: 'NutritionTab' };
    case 'goals':
      return { kind: 'tab', screen: 'TodayTab' };
    case 'chat':
      return { kind: 'chat' };
    case 'corvantawords':
      return { kind: 'pane' };
    case 'activity':
    case 'coaches':
    case 'poop':
    case 'gyms':
      return { kind: 'feature', feature: key };
  }
}

interface LinkRoute {
  name: string;
  params?: object;
  state?: { routes: LinkRoute[] };
}

/** The navigation state of a link that opens a workspace. */
export function stateForWorkspaceLink(key: WorkspaceKey): { routes: LinkRoute[] } {
  const destination = destinationForWorkspace(key);
  switch (destination.kind) {
    case 'feature':
      return {
        routes: [{ name: 'MainTabs' }, { name: 'FeatureHub', params: { feature: destination.feature } }],
      };
    case 'tab':
      return { routes: [{ name: 'MainTabs', state: { routes: [{ name: destination.screen }] } }] };
    case 'chat':
    case 'pane':
      return { routes: [{ name: 'MainTabs' }] };
  }
}
