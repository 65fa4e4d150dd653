/** The bird's last places, the newest first: distance and altitude in turn. */
export type Trail = number[];

const MOST_PUFFS = 10;
const PUFF_EVERY = 0.09;

function circlePath(x: number, y: number, rx: number, ry: number): string {
  'worklet';
  const [left, middle] = [(x - rx).toFixed(1), y.toFixed(1)];
  return `M${left} ${middle}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0`;
}

export function addToTrail(trail: Trail, distance: number, altitude: number): Trail {
  'worklet';
  if (trail.length > 0 && distance - (trail[0] ?? 0) < PUFF_EVERY) return trail;
  return [distance, altitude, ...trail.slice(0, 2 * MOST_PUFFS - 2)];
}

interface TrailPlace {
  distance: number;
  birdX: number;
  birdSize: number;
  unit: number;
  groundY: number;
}

/** The puffs from one place in the trail to another, as one path. */
export function trailPath(trail: Trail, from: number, to: number, place: TrailPlace): string {
  'worklet';
  const { distance, birdX, birdSize, unit, groundY } = place;
  let path = '';
  for (let index = from; index < Math.min(to, trail.length / 2); index += 1) {
    const radius = birdSize * (0.5 - 0.05 * index);
    if (radius <= 0) break;
    const x = birdX - (distance - (trail[2 * index] ?? 0)) * unit - 0.55 * birdSize;
    const y = groundY * (1 - (trail[2 * index + 1] ?? 0));
    path += circlePath(x, y, radius, radius);
  }
  return path;
}

const PARTICLES = 14;
const SPREAD = [5, 7.2, 9.4];

/** What flies apart where a bird has touched a pipe. `progress` is negative before that. */
export function burstPath(progress: number, x: number, y: number, unit: number): string {
  'worklet';
  if (progress < 0) return '';
  let path = '';
  for (let index = 0; index < PARTICLES; index += 1) {
    const angle = (2 * Math.PI * index) / PARTICLES + 0.4;
    const way = unit * (SPREAD[index % 3] ?? 5) * progress;
    path += circlePath(x + Math.cos(angle) * way, y + Math.sin(angle) * way + 260 * progress ** 2, 3, 6);
  }
  return path;
}
