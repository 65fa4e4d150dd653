import { METRES_PER_DEGREE } from '../activity/geo/distanceM.ts';
import type { LocationSample } from '../activity/geo/LocationSample.ts';
import { createChance } from './chance.ts';

/** Somebody's way, as it really is. */
export interface Trip {
  lengthM: number;
  /** Metres a second, at so many metres from the start. */
  speed: (metres: number) => number;
  /** Red lights and the like: after so many metres, for so many seconds. */
  stops?: readonly (readonly [metres: number, seconds: number])[];
  /** Metres above the start. */
  height?: (metres: number) => number;
  /** From where to where high houses stand or the sky can't be seen. */
  houses?: readonly (readonly [from: number, to: number])[];
  tunnels?: readonly (readonly [from: number, to: number])[];
  /** Between two corners. */
  blockM?: number;
}

/** What a phone makes of it. */
export interface Receiver {
  hasBarometer?: boolean;
  /** It keeps quiet until somebody has moved so far. */
  leastMoveM?: number;
  /** It doesn't tell how fast it moves. */
  isWithoutSpeed?: boolean;
}

const START = { latitude: 52.52, longitude: 13.4 };

/** An error that wanders: it keeps its size, and forgets its value after so many seconds. */
function createDrift(draw: () => number, size: number, memorySec: number) {
  const kept = Math.exp(-1 / memorySec);
  const push = size * Math.sqrt((1 - kept * kept) * 3);
  let value = 0;
  return (factor = 1) => (value = value * kept + push * factor * (2 * draw() - 1));
}

/** The positions that a phone tells along a way, one a second at most, and how it really was. */
export function recordTrip(trip: Trip, receiver: Receiver, startMs: number, seed = 1) {
  const { lengthM, speed, stops = [], height = () => 0, houses = [], tunnels = [], blockM = 180 } = trip;
  const { hasBarometer = false, leastMoveM = 4, isWithoutSpeed = false } = receiver;
  const chance = createChance(seed);
  const [east, north] = [createDrift(chance.draw, 3, 30), createDrift(chance.draw, 3, 30)];
  const high = hasBarometer ? createDrift(chance.draw, 0.6, 300) : createDrift(chance.draw, 4, 240);
  const isIn = (stretches: readonly (readonly [number, number])[], metres: number) =>
    stretches.some(([from, to]) => metres >= from && metres < to);

  const samples: LocationSample[] = [];
  const splitSeconds: number[] = [];
  let lineReachedAt = 0;
  const waits = stops.map(([metres, seconds]) => ({ metres, seconds }));
  const echo = { seconds: 0, east: 0, north: 0 };
  let last = { x: Infinity, y: Infinity };
  let metres = 0;
  let movingSec = 0;
  let second = 0;
  for (; metres < lengthM; second += 1) {
    const wait = waits[0] && metres >= waits[0].metres ? waits[0] : null;
    if (wait && (wait.seconds -= 1) <= 0) waits.shift();
    const pace = wait ? 0 : speed(metres);
    const isBetweenHouses = isIn(houses, metres);
    const [offEast, offNorth] = [east(isBetweenHouses ? 1.4 : 1), north(isBetweenHouses ? 1.4 : 1)];
    if (echo.seconds > 0) echo.seconds -= 1;
    else if (isBetweenHouses && chance.happens(1 / 250)) {
      const angle = chance.draw() * 2 * Math.PI;
      Object.assign(echo, {
        seconds: 3 + chance.below(10),
        east: 50 * Math.cos(angle),
        north: 50 * Math.sin(angle),
      });
    }
    const truth = placeAt(metres, blockM);
    const x = truth.x + offEast + (echo.seconds > 0 ? echo.east : 0);
    const y = truth.y + offNorth + (echo.seconds > 0 ? echo.north : 0);
    const altitude = 40 + height(metres) + high() + (chance.draw() - 0.5) * (hasBarometer ? 0.4 : 0.6);
    if (!isIn(tunnels, metres) && Math.hypot(x - last.x, y - last.y) >= leastMoveM) {
      last = { x, y };
      samples.push({
        coords: {
          latitude: START.latitude + y / METRES_PER_DEGREE,
          longitude: START.longitude + x / (METRES_PER_DEGREE * Math.cos((START.latitude * Math.PI) / 180)),
          altitude,
          speed: isWithoutSpeed ? null : Math.max(0, pace + (chance.draw() - 0.5) * 0.6),
          accuracy: isBetweenHouses ? 14 : 5,
          altitudeAccuracy: hasBarometer ? 3 : 9,
        },
        timestamp: startMs + second * 1000,
      });
    }
    const next = metres + pace;
    for (let line = (splitSeconds.length + 1) * 1000; line <= next; line += 1000) {
      const reachedAt = second + (line - metres) / pace;
      splitSeconds.push(reachedAt - lineReachedAt);
      lineReachedAt = reachedAt;
    }
    metres = next;
    if (!wait) movingSec += 1;
  }
  return { samples, movingSec, seconds: second, splitSeconds };
}

const STEP_M = 10;

export function climbOf({ lengthM, height = () => 0 }: Trip): number {
  let climb = 0;
  for (let metres = 0; metres < lengthM; metres += STEP_M) {
    climb += Math.max(0, height(Math.min(lengthM, metres + STEP_M)) - height(metres));
  }
  return climb;
}

/** Stairs through a town: a block east, a block north, and so on. */
function placeAt(metres: number, blockM: number) {
  const blocks = Math.floor(metres / blockM);
  const rest = metres - blocks * blockM;
  const isEast = blocks % 2 === 0;
  return {
    x: Math.ceil(blocks / 2) * blockM + (isEast ? rest : 0),
    y: Math.floor(blocks / 2) * blockM + (isEast ? 0 : rest),
  };
}
