import { describe, expect, test } from 'vitest';
import type { LngLat } from '../geo/geoJson.ts';
import {
  advanceRouteGuidance,
  createRouteGuidanceState,
  type GuidanceCue,
  type RouteGuidanceConfig,
  type RouteGuidanceView,
} from './advanceRouteGuidance.ts';
import { detectTurns } from './detectTurns.ts';
import { ghostDistanceAt, ghostGapSeconds, ghostTimeAt } from './ghostPacing.ts';
import { inEnglish } from '../../localization/phrase.ts';
import { formatGuidanceDistance, rejoinCue, rejoinPhrase } from './guidanceTexts.ts';
import { orientRoute } from './orientRoute.ts';
import { buildRouteGeometry } from './routeGeometry.ts';

const METRE = 1 / 111_195;
/** So many metres east and north of a place on the equator. */
const at = (east: number, north: number): LngLat => [east * METRE, north * METRE];

function follow(...route: LngLat[]): RouteGuidanceConfig {
  const geometry = buildRouteGeometry(route);
  if (!geometry) throw new Error('The route has no length.');
  return { geometry, turns: detectTurns(geometry), units: 'metric', turnCues: true };
}

/** Somebody who moves between the places, with a position every twelve metres and four seconds. */
function walk(config: RouteGuidanceConfig, ...places: LngLat[]) {
  let state = createRouteGuidanceState();
  let now = 0;
  let view: RouteGuidanceView | null = null;
  const cues: GuidanceCue[] = [];
  places.slice(1).forEach((to, index) => {
    const from = places[index] ?? to;
    const steps = Math.ceil(Math.hypot(to[0] - from[0], to[1] - from[1]) / METRE / 12);
    const heading = (Math.atan2(to[0] - from[0], to[1] - from[1]) * 180) / Math.PI;
    for (let count = 1; count <= steps; count += 1) {
      const share = count / steps;
      const place: LngLat = [from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share];
      const step = advanceRouteGuidance(state, config, place, heading, (now += 4000));
      state = step.state;
      ({ view } = step);
      cues.push(...step.cues);
    }
  });
  return { said: cues.map(({ text }) => text), view: view as RouteGuidanceView | null };
}

describe('guidance', () => {
  test('tells each turn in time', () => {
    const corner = follow(at(0, 0), at(0, 500), at(500, 500), at(500, 0));
    expect(walk(corner, at(0, 0), at(0, 500), at(500, 500), at(500, 300)).said).toEqual([
      'In 190 metres, turn right',
      'Turn right now',
      'In 190 metres, turn right',
      'Turn right now',
    ]);
  });

  test('leads out and back on one way, though positions are a little off', () => {
    const outAndBack = follow(at(0, 0), at(0, 1000), at(0, 0));
    const wander = (north: number, index: number) => at(index % 2 === 0 ? 6 : -6, north);
    const out = Array.from({ length: 21 }, (_none, index) => wander(index * 50, index));
    const { said, view } = walk(outAndBack, ...out, ...out.toReversed().slice(1));
    expect(said.join('\n')).toMatch(/now/);
    expect(said.join('\n')).not.toMatch(/behind you|to your (?:left|right)/);
    expect(view?.snapshot.offRoute).toBe(false);
  });

  test('tells somebody who strays where the route is, again after a while, and stops once they are back', () => {
    const straight = follow(at(0, 0), at(0, 2000));
    const { said, view } = walk(
      straight,
      at(0, 0),
      at(0, 300),
      at(200, 300),
      at(200, 500),
      at(0, 500),
      at(0, 600),
    );
    expect(said).toEqual([
      'Route is 70 metres behind you',
      'Route is 160 metres behind you',
      'Route is 200 metres to your left',
      'Route is 200 metres to your left',
    ]);
    expect(view).toMatchObject({ rejoin: null, snapshot: { offRoute: false } });
  });

  test('knows the way out from the way back', () => {
    const outAndBack = follow(at(0, 0), at(0, 1000), at(0, 0));
    expect(walk(outAndBack, at(0, 0), at(0, 700)).view?.alongM).toBeCloseTo(700, 0);
    expect(walk(outAndBack, at(0, 0), at(0, 1000), at(0, 700)).view?.alongM).toBeCloseTo(1300, 0);
  });

  test('finds somebody who took a short cut', () => {
    const detour = follow(at(0, 0), at(0, 200), at(600, 200), at(600, 400), at(0, 400), at(0, 900));
    expect(walk(detour, at(0, 0), at(0, 600)).view?.alongM).toBeCloseTo(1800, -1);
  });
});

describe('turns', () => {
  test.each([
    ['a straight line', [at(0, 0), at(0, 100), at(1, 200), at(0, 300)], []],
    ['bends that cancel out', [at(0, 0), at(0, 200), at(15, 215), at(15, 400)], []],
    ['a bend to the left', [at(0, 0), at(0, 200), at(-150, 350)], ['slight left']],
    ['the way back', [at(0, 0), at(0, 200), at(0, 0)], ['sharp left']],
  ])('of %s', (_what, route, turns) => {
    expect(follow(...route).turns.map(({ severity, direction }) => `${severity} ${direction}`)).toEqual(
      turns,
    );
  });
});

test('a loop begins and ends where somebody joins it', () => {
  const square = [at(0, 0), at(100, 0), at(100, 100), at(0, 100), at(0, 0)];
  const joined = orientRoute(square, { isLoop: true, joinAt: at(103, 50) });
  expect(joined.map(([lng, lat]) => [Math.round(lng / METRE), Math.round(lat / METRE)])).toEqual([
    [100, 50],
    [100, 100],
    [0, 100],
    [0, 0],
    [100, 0],
    [100, 50],
  ]);
  expect(orientRoute(square, { isLoop: true, joinAt: at(0, 0) })).toEqual(square);
});

test.each([
  [995, 'metric', 'short', '1000 m'],
  [4, 'metric', 'short', '10 m'],
  [1050, 'metric', 'spoken', '1.1 kilometres'],
  [10, 'imperial', 'short', '50 ft'],
  [160.9344, 'imperial', 'short', '0.1 mi'],
  [1609.344, 'imperial', 'spoken', '1.0 mile'],
] as const)('%d metres in %s units', (metres, units, style, text) => {
  expect(formatGuidanceDistance(metres, units, style)).toBe(text);
});

test('without a heading the compass tells the way', () => {
  const hint = { distanceM: 80, alongM: 0, bearingDeg: 359, relative: null };
  expect(rejoinCue(hint, 'metric')).toBe('Route is 80 metres to the north');
  expect(inEnglish(rejoinPhrase({ ...hint, relative: 'ahead' }, 'metric'))).toBe('Route 80 m ahead');
});

test('a ghost runs an earlier attempt, and keeps its pace beyond the end', () => {
  const pacing = [
    { distanceMeters: 1000, elapsedSeconds: 400 },
    { distanceMeters: 500, elapsedSeconds: 100 },
    { distanceMeters: 3, elapsedSeconds: 0 },
  ];
  expect([50, 250, 900].map((seconds) => ghostDistanceAt(pacing, seconds))).toEqual([250, 750, 1000]);
  expect([0, 750, 2000].map((distance) => ghostTimeAt(pacing, distance))).toEqual([0, 250, 800]);
  expect(ghostGapSeconds(pacing, 750, 240)).toBe(10);
  expect(ghostGapSeconds([], 750, 240)).toBeNull();
});
