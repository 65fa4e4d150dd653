/*
 * Turns each new position of somebody on a route into the next state, something to show and the
 * cues to speak. The module keeps nothing itself: the caller starts with the empty state and hands
 * the returned one back with the next position. Progress along the route is settled first; on the
 * route the turns ahead are then checked, off it the way back is worked out instead.
 */
import { clamp } from '../../utils/clamp.ts';
import type { LngLat } from '../geo/geoJson.ts';
import { bearingBetween, interpolateAtDistance, type LatLng } from '../geo/routeGeometry.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import type { RouteTurn } from './detectTurns.ts';
import { rejoinCue, type RejoinHint, turnNowText, turnSoonText } from './guidanceTexts.ts';
import { headingDifference } from './headings.ts';
import { projectOntoStretch, type RouteGeometry, toLatLng } from './routeGeometry.ts';
import {
  advanceRouteProgress,
  OFF_ROUTE_FAR_M,
  type RouteProgress,
  type RouteProgressSnapshot,
  startOfRoute,
} from './routeProgress.ts';

export interface RouteGuidanceConfig {
  geometry: RouteGeometry;
  turns: readonly RouteTurn[];
  units: MeasurementSystem;
  /** Announces the turns ahead. Somebody who strays is told in any case. */
  turnCues: boolean;
}

export interface RouteGuidanceState {
  progress: RouteProgress;
  /** Where the person was surely on the route: advice to return looks ahead from there. */
  onRouteAlongM: number;
  /**
   * Counts the calls to return since the person strayed. Any position on the route sets it back to
   * zero, so straying again is told at once.
   */
  rejoinCues: number;
  lastRejoinCueMs: number;
  /** The place in the list of turns. */
  nextTurn: number;
  /**
   * The "soon" stage of the turn at `nextTurn` is used up, even if nothing was said.
   */
  soonCalled: boolean;
}

export interface GuidanceCue {
  kind: 'turn-soon' | 'turn-now' | 'rejoin';
  /** What is said. */
  text: string;
}

export interface RouteGuidanceView {
  snapshot: RouteProgressSnapshot;
  alongM: number;
  /** Where the route is, while the person is off it. */
  rejoin: RejoinHint | null;
}

const TURN_NOW_M = 25;
const TURN_SOON_M = 200;
/** Closer than this, "soon" would only come shortly before "now". */
const TURN_SOON_LEAST_M = 80;
/**
 * A turn is given up only once it lies farther behind than this. One at 500 m that was not yet
 * called is still called at 515 m, but skipped at 521 m.
 */
const PASSED_M = 20;
const REJOIN_EVERY_MS = 30_000;
const MOST_REJOIN_CUES = 4;

export const createRouteGuidanceState = (): RouteGuidanceState => ({
  progress: startOfRoute,
  onRouteAlongM: 0,
  rejoinCues: 0,
  lastRejoinCueMs: 0,
  nextTurn: 0,
  soonCalled: false,
});

interface Step {
  state: RouteGuidanceState;
  view: RouteGuidanceView;
  cues: GuidanceCue[];
}

/** What a new position means for somebody who follows a route. */
export function advanceRouteGuidance(
  before: RouteGuidanceState,
  config: RouteGuidanceConfig,
  place: LngLat,
  heading: number | null,
  now: number,
): Step {
  const position = toLatLng(place);
  const { state: progress, snapshot } = advanceRouteProgress(before.progress, {
    geometry: config.geometry,
    position,
    now,
  });
  // Not being off the route is not enough: somebody too far from the line leaves the last sure
  // place as it was, so a doubtful position can't shift where the search for the way back begins.
  const isSure = !snapshot.offRoute && snapshot.distanceFromRouteM <= OFF_ROUTE_FAR_M;
  const state = {
    ...before,
    progress,
    onRouteAlongM: isSure ? snapshot.completedM : before.onRouteAlongM,
  };
  const view = { snapshot, alongM: snapshot.completedM, rejoin: null };
  if (!snapshot.offRoute) {
    const announced = announceTurn(
      { ...state, rejoinCues: 0, lastRejoinCueMs: 0 },
      config,
      snapshot.completedM,
    );
    return { ...announced, view };
  }

  const rejoin = rejoinGuidance(config.geometry, position, state.onRouteAlongM, heading);
  // The first call comes at once, later ones at least 30 seconds apart, and after the fourth there
  // is silence until the person is back on the route. Straying at second 0 gives calls at 0, 30,
  // 60 and 90 at the earliest.
  const isDue =
    state.rejoinCues === 0 ||
    (state.rejoinCues < MOST_REJOIN_CUES && now - state.lastRejoinCueMs >= REJOIN_EVERY_MS);
  return {
    state: isDue ? { ...state, rejoinCues: state.rejoinCues + 1, lastRejoinCueMs: now } : state,
    view: { ...view, rejoin },
    cues: isDue ? [{ kind: 'rejoin', text: rejoinCue(rejoin, config.units) }] : [],
  };
}

function announceTurn(
  state: RouteGuidanceState,
  { turns, units, turnCues }: RouteGuidanceConfig,
  completedM: number,
): Pick<Step, 'state' | 'cues'> {
  let { nextTurn, soonCalled } = state;
  // Several turns may have been passed since the last position. `Infinity` ends the loop after the
  // last turn.
  while ((turns[nextTurn]?.alongM ?? Infinity) < completedM - PASSED_M) {
    nextTurn += 1;
    soonCalled = false;
  }
  const turn = turns[nextTurn];
  const distance = turn ? turn.alongM - completedM : Infinity;
  // Moving on to the next turn here keeps this one from being called twice. The state advances
  // without turn cues as well; only the words are left out.
  if (turn && distance <= TURN_NOW_M) {
    return {
      state: { ...state, nextTurn: nextTurn + 1, soonCalled: false },
      cues: turnCues ? [{ kind: 'turn-now', text: turnNowText(turn) }] : [],
    };
  }
  if (turn && distance <= TURN_SOON_M && !soonCalled) {
    // A turn that is first seen 60 m ahead uses up its "soon" in silence and is next heard of at
    // 25 m.
    const isTold = turnCues && distance >= TURN_SOON_LEAST_M;
    return {
      state: { ...state, nextTurn, soonCalled: true },
      cues: isTold ? [{ kind: 'turn-soon', text: turnSoonText(turn, distance, units) }] : [],
    };
  }
  return { state: { ...state, nextTurn, soonCalled }, cues: [] };
}

const AHEAD_DEG = 35;
const BEHIND_DEG = 145;

/** The nearest place of the route that still lies before somebody, and how they get there. */
export function rejoinGuidance(
  geometry: RouteGeometry,
  position: LatLng,
  fromM: number,
  heading: number | null,
): RejoinHint {
  // The search runs from the last sure place to the end, so nobody is sent back to a part they
  // have already done.
  const { alongM, distanceM } = projectOntoStretch(
    geometry,
    position,
    clamp(fromM, 0, geometry.totalM),
    geometry.totalM,
  );
  const bearingDeg = bearingBetween(position, interpolateAtDistance(geometry.points, geometry.cum, alongM));
  return { alongM, distanceM, bearingDeg, relative: heading === null ? null : sideOf(bearingDeg, heading) };
}

function sideOf(bearingDeg: number, heading: number) {
  // A bearing of 90 with a heading of 350 gives 100, which is to the right.
  const difference = headingDifference(bearingDeg, heading);
  if (Math.abs(difference) <= AHEAD_DEG) return 'ahead';
  if (Math.abs(difference) >= BEHIND_DEG) return 'behind';
  return difference > 0 ? 'right' : 'left';
}
