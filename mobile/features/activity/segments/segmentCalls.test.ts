import { type ApiRequest, setClient } from '@corvanta/shared/src/api/client';
import { expect, test } from 'vitest';
import {
  createSegment,
  getActivitySegmentEfforts,
  getSegmentById,
  getSegmentLeaderboard,
} from './segmentCalls';

const cut = { fitnessActivityId: 'run', startDistanceMeters: 0, endDistanceMeters: 500, name: 'Hill' };
const hill = { segmentId: 'hill' };

test.each([
  ['a list of its own', { status: 409, error: [hill] }, [hill]],
  ["the answer's data", { status: 409, error: { status: 409, data: [hill] } }, [hill]],
  ['nothing of use', { status: 409, error: 'taken' }, []],
])('a stretch that is taken names the segments there, from %s', async (_where, failure, duplicates) => {
  setClient(() => Promise.reject(failure));
  expect(await createSegment(cut, {})).toEqual({ duplicates });
});

test('any other failure reaches the caller, and so does an answer without a segment', async () => {
  setClient(() => Promise.reject({ status: 403 }));
  await expect(createSegment(cut, {})).rejects.toEqual({ status: 403 });
  setClient(() => Promise.resolve({ data: {} }));
  await expect(createSegment(cut, {})).rejects.toThrow('Segment creation returned no data.');
});

test('nothing is asked about an empty id', async () => {
  const asked: ApiRequest[] = [];
  setClient((request) => {
    asked.push(request);
    return Promise.resolve({ data: {} });
  });
  const answers = [
    await getSegmentById(''),
    await getSegmentLeaderboard(''),
    await getActivitySegmentEfforts(''),
  ];
  expect(answers).toEqual([null, { entries: [] }, []]);
  expect(asked).toEqual([]);
});
