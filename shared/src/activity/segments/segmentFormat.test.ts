import { expect, test } from 'vitest';
import { formatEffortTime, formatElapsed, formatGrade, formatSegmentDistance } from './segmentFormat.ts';

test.each([
  [formatSegmentDistance(999, false), '999 m'],
  [formatSegmentDistance(1000, false), '1.00 km'],
  [formatSegmentDistance(161, true), '0.10 mi'],
  [formatSegmentDistance(160, true), '525 ft'],
  [formatGrade(4.25), '4.3%'],
  [formatGrade(-3), '-3.0%'],
  [formatGrade(-0.04), '-0.0%'],
  [formatElapsed(59.6), '1:00'],
  [formatElapsed(3725), '1:02:05'],
  [formatElapsed(-5), '0:00'],
  [formatEffortTime(95, 'PROPORTIONAL'), '~1:35'],
  [formatEffortTime(95, 'TRACK'), '1:35'],
])('a figure of a segment reads %s', (text, expected) => {
  expect(text).toBe(expected);
});
