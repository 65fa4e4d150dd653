import { dateLabelAt } from '@corvanta/shared/src/gyms/gymLabels';
import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { expect, test, vi } from 'vitest';

test('what was paid in the evening was paid that day', () => {
  vi.stubEnv('TZ', 'America/Mexico_City');
  expect(inEnglish(dateLabelAt('2027-01-03T01:30:00.000Z'))).toBe('Jan 2');
  vi.unstubAllEnvs();
});
