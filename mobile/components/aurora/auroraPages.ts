import type { IconName } from '../type/Icon';

interface Chapter {
  key: string;
  word: string;
  accent: string;
  points: readonly { label: string; icon: IconName }[];
}

/** The side inset of every page over the lights. */
export const AURORA_PAGE_PADDING = 24;

/** The chapters of the welcome flow, in order. Each has a light of its own in the field. */
export const WORKSPACES: readonly Chapter[] = [
  {
    key: 'work',
    word: 'Train',
    accent: '#f59e0b',
    points: [
      { label: 'Log a set in one tap', icon: 'barbell-outline' },
      { label: 'Know your next weight', icon: 'trending-up-outline' },
      { label: 'Follow a program', icon: 'calendar-outline' },
    ],
  },
  {
    key: 'move',
    word: 'Move',
    accent: '#22c55e',
    points: [
      { label: 'Record runs, rides and walks', icon: 'navigate-outline' },
      { label: 'Hear your pace', icon: 'volume-medium-outline' },
      { label: 'Keep your routes', icon: 'map-outline' },
    ],
  },
  {
    key: 'fuel',
    word: 'Fuel',
    accent: '#f43f5e',
    points: [
      { label: 'Say what you ate', icon: 'mic-outline' },
      { label: 'See what is left today', icon: 'pie-chart-outline' },
      { label: 'Plan your week', icon: 'restaurant-outline' },
    ],
  },
  {
    key: 'reach',
    word: 'Reach',
    accent: '#6366f1',
    points: [
      { label: 'Build habits that last', icon: 'checkmark-done-outline' },
      { label: 'Train with friends', icon: 'people-outline' },
      { label: 'Watch yourself grow', icon: 'sparkles-outline' },
    ],
  },
];
