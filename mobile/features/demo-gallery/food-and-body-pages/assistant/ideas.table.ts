import type { IconName } from '#/components/type/Icon';

interface Idea {
  /** What is chosen. */
  name: string;
  wish: string;
  icon: IconName;
  result: { title: string; subtitle: string };
  /** What it is made of. */
  chips: readonly { label: string; color: string }[];
}

/** Wishes as people write them, and what comes of each. */
export const IDEAS: readonly Idea[] = [
  {
    name: 'A workout',
    wish: 'Thirty minutes at home with dumbbells, legs first, nothing that jumps.',
    icon: 'barbell-outline',
    result: { title: 'Legs and core at home', subtitle: '5 exercises, about 30 minutes' },
    chips: [
      { label: 'Goblet Squat', color: '#F0A400' },
      { label: 'Romanian Deadlift', color: '#F0A400' },
      { label: 'Plank', color: '#F0A400' },
    ],
  },
  {
    name: 'A week of meals',
    wish: 'Quick dinners for two, no mushrooms, 2,200 calories a day.',
    icon: 'restaurant-outline',
    result: { title: 'Seven quick days', subtitle: 'With its shopping list' },
    chips: [
      { label: '2,200 kcal', color: '#2FBF71' },
      { label: 'No mushrooms', color: '#2FBF71' },
    ],
  },
  {
    name: 'A run plan',
    wish: 'Three runs a week, from nothing to five kilometres.',
    icon: 'walk-outline',
    result: { title: 'Your first five kilometres', subtitle: 'Short runs, with walks between' },
    chips: [
      { label: '3 runs a week', color: '#FF6B4A' },
      { label: 'Rest between', color: '#FF6B4A' },
    ],
  },
];
