import { expect, test } from 'vitest';
import { createActivitySearchGlyph } from './activitySearchGlyph.ts';

const findGlyph = createActivitySearchGlyph([
  { id: 'open_water', label: 'Open Water Swimming', popularity: 9 },
  { id: 'swim', label: 'Swim', popularity: 4 },
  { id: 'run', label: 'Run', popularity: 1 },
  { id: 'ride', label: 'Ride', popularity: 2 },
  { id: 'row', label: 'Rowing', popularity: 5 },
  { id: 'trail_run', label: 'Trail Run', popularity: 3 },
  { id: 'core_training', label: 'Core Training', popularity: 1 },
]);

test.each([
  ['cycling class', 'ride'],
  ['bike', 'ride'],
  ['bikes', 'ride'],
  ['biking', 'ride'],
  ['outdoor', 'trail_run'],
  ['go swimming', 'swim'],
  ['Rowing', 'row'],
  ['core', null],
  ['of', null],
])('"%s" means %s', (search, id) => {
  expect(findGlyph(search)).toBe(id);
});
