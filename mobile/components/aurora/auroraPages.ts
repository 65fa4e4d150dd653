import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import type { IconName } from '../type/Icon';

export type ChapterKey = 'work' | 'move' | 'fuel' | 'reach';

export interface Chapter {
  key: ChapterKey;
  word: Phrase;
  accent: string;
  points: readonly { label: Phrase; icon: IconName }[];
}

/** The side inset of every page over the lights. */
export const AURORA_PAGE_PADDING = 24;

/** The chapters of the welcome flow, in order. Each has a light of its own in the field. */
export const WORKSPACES: readonly Chapter[] = [
  {
    key: 'work',
    word: phrase('Train'),
    accent: '#f59e0b',
    points: [
      { label: phrase('Log a set in one tap'), icon: 'barbell-outline' },
      { label: phrase('Know your next weight'), icon: 'trending-up-outline' },
      { label: phrase('Follow a program'), icon: 'calendar-outline' },
    ],
  },
  {
    key: 'move',
    word: phrase('Move'),
    accent: '#22c55e',
    points: [
      { label: phrase('Record runs, rides and walks'), icon: 'navigate-outline' },
      { label: phrase('Hear your pace'), icon: 'volume-medium-outline' },
      { label: phrase('Keep your routes'), icon: 'map-outline' },
    ],
  },
  {
    key: 'fuel',
    word: phrase('Fuel'),
    accent: '#f43f5e',
    points: [
      { label: phrase('Say what you ate'), icon: 'mic-outline' },
      { label: phrase('See what is left today'), icon: 'pie-chart-outline' },
      { label: phrase('Plan your week'), icon: 'restaurant-outline' },
    ],
  },
  {
    key: 'reach',
    word: phrase('Reach'),
    accent: '#6366f1',
    points: [
      { label: phrase('Build habits that last'), icon: 'checkmark-done-outline' },
      { label: phrase('Train with friends'), icon: 'people-outline' },
      { label: phrase('Watch yourself grow'), icon: 'sparkles-outline' },
    ],
  },
];
