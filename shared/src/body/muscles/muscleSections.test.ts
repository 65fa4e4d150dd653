import { expect, test } from 'vitest';
import {
  buildActiveSections,
  findOutlinedSections,
  getSectionOpacity,
  type MuscleMapRow,
  remapPhotoSections,
  sectionToMuscleCodesMap,
  shadeByShare,
} from './muscleSections.ts';

const row = (muscleCode: string, isPrimary: boolean, targetPercentage = 50): MuscleMapRow => ({
  muscleCode,
  isPrimary,
  targetPercentage,
});

test('the first muscle lights a section, unless a later one does more than help', () => {
  const [helps, works] = [row('QUADRICEPS', false), row('QUADRICEPS', true, 10)];
  expect(buildActiveSections([helps, works]).get('rectus_femoris')).toBe(works);
  const [lats, teres] = [row('LATISSIMUS_DORSI', true), row('TERES_MAJOR', true)];
  expect(buildActiveSections([lats, teres]).get('teres_major')).toBe(lats);
  expect([...buildActiveSections([row('BRACHIALIS', true), row('TAIL', true)]).keys()]).toEqual([
    'long_head_bicep',
  ]);
  expect(sectionToMuscleCodesMap['obliques']).toEqual(['OBLIQUES', 'OBLIQUES', 'SERRATUS_ANTERIOR']);
});

test.each([
  [{ targetPercentage: 10 }, 0.32, 0.535],
  [{ targetPercentage: 80 }, 0.8, 0.78],
  [{ targetPercentage: 80, opacityValue: 0 }, 0, 0.5],
  [{}, 0.32, 0.5],
  [{ opacityValue: 7 }, 1, 0.85],
])('%o is drawn at %d, and at %d over a picture', (fields, drawn, overPicture) => {
  const muscle = { muscleCode: 'SOLEUS', ...fields };
  expect(getSectionOpacity(muscle)).toBeCloseTo(drawn);
  expect(getSectionOpacity(muscle, true)).toBeCloseTo(overPicture);
});

test('on pictures a slim section moves to its neighbour, which keeps a muscle of its own', () => {
  const [helps, works] = [row('QUADRATUS_LUMBORUM', false), row('ERECTOR_SPINAE', true)];
  const both = buildActiveSections([works, helps]);
  expect([...remapPhotoSections(both)]).toEqual([['lower_back', works]]);
  expect(both.size).toBe(2);
  const strong = row('QUADRATUS_LUMBORUM', true);
  const taken = remapPhotoSections(buildActiveSections([row('ERECTOR_SPINAE', false), strong]));
  expect(taken.get('lower_back')).toBe(strong);
  const nothing = buildActiveSections([works]);
  expect(remapPhotoSections(nothing)).toBe(nothing);
});

test('two sections of one muscle share a line where both are lit and drawn', () => {
  const glutes = buildActiveSections([row('GLUTEUS_MEDIUS', true), row('GLUTEUS_MINIMUS', true)]);
  expect(findOutlinedSections(['gluteus_medius', 'gluteus_minimus', 'soleus'], glutes)).toEqual([
    'gluteus_medius',
  ]);
  expect(findOutlinedSections(['gluteus_minimus'], glutes)).toEqual(['gluteus_minimus']);
});

test('the busiest muscle is the strongest', () => {
  const shades = shadeByShare([row('SOLEUS', true, 20), row('NECK', false, 5), { muscleCode: 'LATS' }]);
  expect(shades.map(({ opacityValue }) => opacityValue)).toEqual([1, 0.25, 0]);
  expect(shadeByShare([{ muscleCode: 'SOLEUS' }])[0]?.opacityValue).toBe(1);
});
