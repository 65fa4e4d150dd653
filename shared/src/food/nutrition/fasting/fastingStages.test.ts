import { expect, test } from 'vitest';
import { fastingStagesAt } from './fastingStages.ts';

const CONFIG = { enabled: true, eatStartMinutes: 12 * 60, eatEndMinutes: 20 * 60 };
const at = (hour: number, minute = 0) => {
  const { hoursFasted, stages } = fastingStagesAt(CONFIG, new Date(2026, 2, 9, hour, minute));
  return [hoursFasted, stages.map(({ status }) => status[0]).join('')];
};

test('a fast goes through its stages, also over midnight', () => {
  expect(at(15)).toEqual([null, 'uuuuuu']);
  expect(at(20)).toEqual([0, 'cuuuuu']);
  expect(at(1, 30)).toEqual([5.5, 'dcuuuu']);
  expect(at(11, 59)[1]).toBe('dddcuu');
});

test('a stage that this fast does not reach has no time', () => {
  const { stages } = fastingStagesAt(CONFIG, new Date(2026, 2, 9));
  expect(stages.map(({ atMinute }) => atMinute)).toEqual([1200, 0, 240, 480, null, null]);
});
