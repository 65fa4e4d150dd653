import { expect, test } from 'vitest';
import { big9AllergenEnum } from '../../api/valueSets/big9AllergenEnum.generated.ts';
import {
  getProfileAvoidanceLabels,
  guidanceFromEatPlaces,
  mergeMealAvoidanceProfile,
  mergeMealDietProfile,
} from './dietaryAnswers.ts';

test('another diet takes the place of the first one that is offered', () => {
  expect(mergeMealDietProfile(['Halal'], 'vegan', true)).toEqual(['Vegan', 'Halal']);
  expect(mergeMealDietProfile(['Halal', 'keto', 'Paleo'], 'vegan', true)).toEqual([
    'Halal',
    'Vegan',
    'Paleo',
  ]);
  expect(mergeMealDietProfile(['Keto'], 'vegan', false)).toEqual(['Keto']);
});

const change = (initialLabels: string[], selectedLabels: string[]) =>
  mergeMealAvoidanceProfile({
    existingAvoidFoods: ['Dairy', 'liver'],
    existingAvoidAllergens: ['PEANUTS', 'MILK', 'WHEAT'],
    initialLabels,
    selectedLabels,
  });

test('taking one food back leaves the allergies that were set elsewhere', () => {
  expect(change(['Dairy'], [])).toEqual({ avoidFoods: ['liver'], avoidAllergens: ['PEANUTS', 'WHEAT'] });
  // Gluten still stands for wheat.
  expect(change(['Wheat', 'Gluten'], ['Gluten']).avoidAllergens).toContain('WHEAT');
  expect(change(['Dairy'], ['dairy ', 'Soy', 'Liver', 'Kiwi'])).toEqual({
    avoidFoods: ['Dairy', 'liver', 'Soy', 'Kiwi'],
    avoidAllergens: ['PEANUTS', 'MILK', 'WHEAT', 'SOY'],
  });
});

test('every allergen has a label, and taking that back removes it', () => {
  for (const code of Object.values(big9AllergenEnum)) {
    const labels = getProfileAvoidanceLabels([], [code]);
    expect(labels).toHaveLength(1);
    const nothing = mergeMealAvoidanceProfile({
      existingAvoidFoods: [],
      existingAvoidAllergens: [code],
      initialLabels: labels,
      selectedLabels: [],
    });
    expect(nothing.avoidAllergens).toEqual([]);
  }
  expect(getProfileAvoidanceLabels(['gluten', ' liver '], ['WHEAT', 'SOY'])).toEqual([
    'Gluten',
    'liver',
    'Soy',
  ]);
});

test('where people eat becomes a sentence', () => {
  expect(guidanceFromEatPlaces(['home', 'moon', 'out'])).toBe(
    'I usually eat by cooking at home, eating out.',
  );
  expect(guidanceFromEatPlaces(['moon'])).toBeNull();
});
