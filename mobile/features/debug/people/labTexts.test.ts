import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { expect, test } from 'vitest';
import { describeDevice, placeLabel } from './labTexts';

test.each([
  [undefined, '—'],
  [{ ip: '203.0.113.4', location: { city: 'Hamburg', countryCode: 'DE' } }, 'Hamburg, DE · 203.0.113.4'],
  [{ ip: '203.0.113.4', location: { country: 'Portugal' } }, 'Portugal · 203.0.113.4'],
  [{ ip: '10.0.0.2', location: { isPrivate: true } }, '10.0.0.2 (local)'],
  [{ ip: '203.0.113.4' }, '203.0.113.4'],
])('%o is at %s', (ip, place) => expect(placeLabel(ip)).toBe(place));

test('a device is named, and says whether it may still sign in', () => {
  const now = Date.parse('2026-03-01T12:00:00Z');
  const tablet = { appTokenId: 'a', platform: 'android', isRevoked: true };
  expect(describeDevice(tablet, inEnglish, now)).toEqual({
    label: 'android',
    value: '—',
    hint: 'Revoked',
    isMuted: true,
  });
  const phone = {
    ...tablet,
    deviceName: 'Pixel 9',
    appVersion: '1.2',
    isRevoked: false,
    lastUsedAt: '2026-03-01T09:00:00Z',
  };
  expect(describeDevice(phone, inEnglish, now)).toMatchObject({
    label: 'Pixel 9',
    value: 'v1.2 · —',
    hint: 'Active · used 3 hr ago',
  });
});
