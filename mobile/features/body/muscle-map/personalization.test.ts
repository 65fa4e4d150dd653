import { OUTLINE_TRACE_VERSION } from '@corvanta/shared/src/body/muscles/bodyViewData';
import { expect, test } from 'vitest';
import {
  buildMuscleDiagramViewDataJson,
  NO_PERSONALIZATION,
  normalizeMuscleDiagramPersonalization,
  parseMuscleDiagramChoicesJson,
} from './personalization';

const TRIANGLE = [
  [0.1, 0.1],
  [0.9, 0.1],
  [0.5, 0.9],
] as const;
const NECK = { from: [0.1, 0.2], to: [0.1, 0.25] };
const EYES = { y: 130, centerX: 300, interocular: 32 };

test('what was measured in an older way is dropped, and the rest stays', () => {
  const stored = {
    ...NO_PERSONALIZATION,
    frontImageUri: 'file:front.png',
    frontOutline: TRIANGLE,
    frontNeckYMap: NECK,
    frontEyeLine: EYES,
    frontChoiceId: 7,
    pendingClear: 'yes',
    generatedFront: 'none',
    outlineTraceVersion: OUTLINE_TRACE_VERSION - 1,
  };
  expect(normalizeMuscleDiagramPersonalization(stored)).toEqual({
    ...NO_PERSONALIZATION,
    frontImageUri: 'file:front.png',
    frontNeckYMap: NECK,
    frontEyeLine: EYES,
  });
  const older: Record<string, unknown> = {
    ...stored,
    frontMuscleWarp: { columns: 2, rows: 2, points: [0, 0, 1, 0, 0, 1, 1, 1], isFeminine: true },
  };
  // Others draw the same figure's muscles on it.
  expect(normalizeMuscleDiagramPersonalization(older).frontMuscleWarp?.isFeminine).toBe(true);
  delete older['muscleWarpVersion'];
  expect(normalizeMuscleDiagramPersonalization(older).frontMuscleWarp).toBeNull();
  expect(normalizeMuscleDiagramPersonalization(null)).toEqual(NO_PERSONALIZATION);
});

test('a side is told to the server once it has an outline, and a back has no eyes', () => {
  expect(buildMuscleDiagramViewDataJson(NO_PERSONALIZATION, 'back')).toBeNull();
  const record = { ...NO_PERSONALIZATION, backOutline: TRIANGLE, frontEyeLine: EYES, backChoiceId: 'b' };
  const data = JSON.parse(buildMuscleDiagramViewDataJson(record, 'back') ?? '') as object;
  expect(data).toMatchObject({ outline: TRIANGLE, eyeLine: null, choiceId: 'b' });
  expect(Object.keys(data)).toEqual([
    'outline',
    'muscleWarp',
    'neckYMap',
    'eyeLine',
    'eyeLineVersion',
    'choiceId',
    'outlineTraceVersion',
    'muscleWarpVersion',
  ]);
});

test.each([
  ['null', null],
  ['', null],
  ['{"front"', null],
  ['{"front":[{"id":"a","uri":"x","cutoutUri":7},{"id":"b"},null],"back":7}', { front: [{ id: 'a', uri: 'x', cutoutUri: null }], back: [] }], // prettier-ignore
])('the choices %s are read as %o', (text, choices) => {
  expect(parseMuscleDiagramChoicesJson(text)).toEqual(choices);
});
