import { KG_TO_LB } from '@corvanta/shared/src/units/pounds';
import { expect, test } from 'vitest';
import { listMetrics } from './metrics';

test('a volume in pounds is told without the remains of its kilograms', () => {
  const volume = listMetrics('imperial').find(({ key }) => key === 'volume');
  const stored = 49.89512; // what 110 lb are kept as
  expect(volume?.compact(stored * KG_TO_LB)).toBe('110');
});
