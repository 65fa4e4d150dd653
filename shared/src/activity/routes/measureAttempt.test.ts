/*
 * Checks how measureAttempt credits a kilometre that is lacking in a recording, depending on
 * whether the place after the gap begins with a break.
 */
import { expect, test } from 'vitest';
import { measureAttempt } from './measureAttempt.ts';

/** Five kilometres northwards, a place every 20 metres. */
const places = Array.from({ length: 251 }, (_none, place) => ({ lat: 47 + place * 0.00018, lng: 8 }));
const track = places.map(({ lat, lng }, place) => ({
  latitude: lat,
  longitude: lng,
  elapsedSeconds: place * 4,
  breakBefore: place === 0,
}));

test.each([
  ['who had no signal for a kilometre has covered it', false, true],
  ['who went by train in a pause has not', true, false],
])('%s', (_name, breakBefore, isCompleted) => {
  // Drops places 101 to 149, which leaves 50 steps of 20 metres between two neighbours.
  const known = track.flatMap((place, index) =>
    index > 100 && index < 150 ? [] : [index === 150 ? { ...place, breakBefore } : place],
  );
  expect(measureAttempt(places, known)).toMatchObject({ isCompleted });
});
