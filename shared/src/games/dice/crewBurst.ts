import { clamp } from '../../utils/clamp.ts';
import { createMinimalDraws } from '../../utils/minimalRandom.ts';

export const BURST_COUNT = 26;

const SEED = 20261114;
/** Seconds that a cube slides on after it has touched down. */
const SETTLE_S = 0.22;
const VANISH_S = 0.35;
export const BURST_END_S = 2.4;
/** From where they fly up. */
const LAUNCH_HEIGHT = 0.25;

/** One cube that flies out from the middle. */
export interface CrewBurstBit {
  edge: number;
  delay: number;
  flight: number;
  /** How high it flies. */
  height: number;
  /** Where it lands. */
  x: number;
  z: number;
  yaw: number;
  ax: number;
  ay: number;
  az: number;
  /** Radians a second about that axis. */
  spin: number;
}

/** Every burst looks alike: this is the same list each time. */
export function crewBurstPlan(): CrewBurstBit[] {
  const draw = createMinimalDraws(SEED);
  const bits: CrewBurstBit[] = [];
  while (bits.length < BURST_COUNT) {
    const angle = draw() * 2 * Math.PI;
    const radius = 1.6 + draw() * 1.6;
    const x = Math.sin(angle) * radius * 0.9;
    const z = Math.cos(angle) * radius;
    if (z < -3.1 || z > 1.5 || Math.abs(x) > 2.5) continue;
    const [ax, ay, az] = [draw() - 0.5, draw() - 0.5, draw() - 0.5];
    const length = Math.hypot(ax, ay, az) || 1;
    bits.push({
      edge: 0.15 + draw() * 0.12,
      delay: draw() * 0.07,
      flight: 0.62 + draw() * 0.4,
      height: 1.3 + draw() * 1.2,
      x,
      z,
      yaw: draw() * 2 * Math.PI,
      ax: ax / length,
      ay: ay / length,
      az: az / length,
      spin: (5 + draw() * 6) * (draw() < 0.5 ? -1 : 1),
    });
  }
  return bits;
}

/** Writes where a cube is at a moment of the burst: its x, height, z, size and the angle of its turn. */
export function crewBurstBit(
  output: [x: number, height: number, z: number, size: number, angle: number],
  { edge, delay, flight, height, x, z, spin }: CrewBurstBit,
  seconds: number,
) {
  const since = seconds - delay;
  if (since < 0 || seconds > BURST_END_S) {
    output[3] = 0;
    return;
  }
  const flown = Math.min(1, since / flight);
  const settled = clamp((since - flight) / SETTLE_S, 0, 1);
  const rest = Math.max(0, flight + SETTLE_S - since);
  const outwards = 0.86 * flown + 0.14 * settled;
  const vanished = clamp((seconds - (BURST_END_S - VANISH_S)) / VANISH_S, 0, 1);
  output[0] = x * outwards;
  output[1] =
    edge / 2 +
    edge * 0.3 * Math.min(1, rest / 0.12) +
    LAUNCH_HEIGHT * (1 - flown) +
    4 * height * flown * (1 - flown) +
    0.16 * 4 * settled * (1 - settled);
  output[2] = z * outwards;
  output[3] = edge * Math.min(1, 0.35 + since / 0.12) * (1 - vanished * vanished);
  output[4] = spin * rest;
}
