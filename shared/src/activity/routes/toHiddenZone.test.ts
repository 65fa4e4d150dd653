import { randomUUID } from 'node:crypto';
import { haversineMeters } from '../geo/routeGeometry.ts';
import { expect, test } from 'vitest';
import { toHiddenZone } from './toHiddenZone.ts';

test('what is hidden covers the whole zone, and its middle tells nobody where the zone has its own', () => {
  const home = { lat: 47.3, lng: 8.5 };
  const shifts = Array.from({ length: 200 }, () => {
    const zone = {
      privacyZoneId: randomUUID(),
      name: null,
      latitude: 47.3,
      longitude: 8.5,
      radiusMeters: 400,
    };
    const hidden = toHiddenZone(zone);
    expect(toHiddenZone(zone)).toEqual(hidden);
    const shift = haversineMeters(home, { lat: hidden.latitude, lng: hidden.longitude });
    expect(hidden.radiusMeters - shift).toBeGreaterThanOrEqual(399);
    return shift;
  });
  expect(shifts.filter((shift) => shift > 100).length).toBeGreaterThan(100);
});
