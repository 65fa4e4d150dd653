import { REVURU_FRAME } from '@corvanta/shared/src/games/pets/geometry';
import { bandFor } from '@corvanta/shared/src/goals/steps/bandFor';

/** Sizes in points, gaps in steps. */
export const PATH = {
  height: 80,
  feetY: 72,
  walkerHeight: 44,
  walkerWidth: 24,
  backLaneShrink: 6,
  face: 20,
  faceGap: 2,
  faceRaise: 10,
  laneGap: 500,
  lanes: 3,
  maxDrawn: 24,
  mostZoom: 12,
  touchSlop: 8,
  settleMs: 240,
  walkCycleMs: 520,
};

export interface Walker {
  id: string;
  name: string;
  photoUrl: string | null;
  /** The picture of their pet. */
  marshrevuruUrl: string | null;
  steps: number;
}

export interface PlacedWalker extends Walker {
  band: string;
  /** 0 is in front. */
  lane: number;
}

/** Gives everybody who has walked a colour and a lane in which nobody is in their way. */
export function placeAll(people: readonly Walker[], laneGap = PATH.laneGap): PlacedWalker[] {
  const lanes: number[] = [];
  return people
    .filter(({ steps }) => steps > 0)
    .toSorted((a, b) => a.steps - b.steps || a.id.localeCompare(b.id))
    .map((person) => {
      const free = lanes.findIndex((last) => person.steps - last >= laneGap);
      const lane =
        free >= 0 ? free : lanes.length < PATH.lanes ? lanes.length : lanes.indexOf(Math.min(...lanes));
      lanes[lane] = person.steps;
      return { ...person, band: bandFor(person.id), lane };
    });
}

interface Beyond {
  nearest: PlacedWalker;
  count: number;
}

/** Whom to draw between two places of the path, and who is further behind and ahead. People come in order. */
export function viewFriends(people: readonly PlacedWalker[], from: number, to: number) {
  const first = firstAt(people, from);
  const after = firstAt(people, to + 1);
  const inView = people.slice(first, after);
  const middle = (from + to) / 2;
  const drawn =
    inView.length <= PATH.maxDrawn
      ? inView
      : inView
          .toSorted((a, b) => Math.abs(a.steps - middle) - Math.abs(b.steps - middle) || a.steps - b.steps)
          .slice(0, PATH.maxDrawn)
          .toSorted((a, b) => a.steps - b.steps);
  const [behind, ahead] = [people[first - 1], people[after]];
  return {
    drawn,
    behind: behind ? ({ nearest: behind, count: first } satisfies Beyond) : null,
    ahead: ahead ? ({ nearest: ahead, count: people.length - after } satisfies Beyond) : null,
  };
}

/** The place of the first with at least so many steps. */
function firstAt(people: readonly PlacedWalker[], steps: number): number {
  let [low, high] = [0, people.length];
  while (low < high) {
    const middle = (low + high) >> 1;
    if ((people[middle]?.steps ?? 0) < steps) low = middle + 1;
    else high = middle;
  }
  return low;
}

/** People grow a little with the path, and not as much as it. */
export function peopleScale(zoom: number): number {
  'worklet';
  return Math.min(1.1, 1 + 0.05 * (zoom - 1));
}

export interface PathView {
  /** The step at the left edge. */
  left: number;
  zoom: number;
  pointsPerStep: number;
}

export type Touchable = Pick<PlacedWalker, 'id' | 'steps' | 'lane'> & { height: number; hasFace: boolean };

/** Whom a finger touches. The nearest counts, then whoever stands in front. */
export function personAt(people: readonly Touchable[], x: number, y: number, view: PathView, slop: number) {
  'worklet';
  const scale = peopleScale(view.zoom);
  let found: { id: string; distance: number; lane: number } | null = null;
  for (const { id, steps, lane, height: full, hasFace } of people) {
    const height = (full - lane * PATH.backLaneShrink) * scale;
    const pixel = height / REVURU_FRAME.standing;
    const foot = (steps - view.left) * view.pointsPerStep * view.zoom;
    const face = hasFace ? PATH.faceGap + PATH.face + lane * PATH.faceRaise : 0;
    if (y < PATH.feetY - height - face - slop || y > PATH.feetY + slop) continue;
    const distance = Math.max(
      0,
      foot - REVURU_FRAME.behind * pixel - x,
      x - foot - REVURU_FRAME.ahead * pixel,
    );
    if (distance > slop) continue;
    const isNearer =
      !found || distance < found.distance || (distance === found.distance && lane <= found.lane);
    if (isNearer) found = { id, distance, lane };
  }
  return found?.id ?? null;
}

/** Where the day's first walk begins: where the last look ended, or at the start of a new day. */
export const replayFrom = (seen: number | null) => seen ?? 0;

export const walkMs = (from: number, to: number) => Math.min(1900, Math.max(700, 0.75 * (to - from)));
