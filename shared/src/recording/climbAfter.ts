import { followGround } from '../geo/followGround.ts';
import { applyElevationSample, isHeightKnown } from './applyElevationSample.ts';
import type { RunTrackingDraft, TrackPoint } from './RunTrackingDraft.ts';

/** Heights of a barometer are told as exact as this, those of satellites alone no better than that. */
const BAROMETER_M = 5;
const SATELLITES_M = 8;
/** The ground that is followed goes up and down no more, so little climbs count, too. */
const GROUND_CLIMB_M = 1;

type Climb = Pick<RunTrackingDraft, 'elevGainM' | 'smoothAltM' | 'elevAnchorM' | 'ground'>;

/** What was climbed once somebody has come so many metres further. */
export function climbAfter(draft: Climb, { alt, vAcc }: TrackPoint, metres: number): Partial<Climb> {
  if (!isHeightKnown(alt, vAcc)) return {};
  const wasExact = draft.ground === null;
  // Between the two, the phone is taken for what it was before.
  const isExact = vAcc !== null && vAcc <= (wasExact ? SATELLITES_M : BAROMETER_M);
  const ground = isExact ? null : followGround(draft.ground ?? null, alt, metres);
  const { smoothAltM, elevAnchorM: anchorAltM } = draft;
  // The two kinds of heights may be metres apart, which nobody has climbed.
  const before = isExact === wasExact ? { smoothAltM, anchorAltM } : { smoothAltM: null, anchorAltM: null };
  const { state, gainDeltaM } = ground
    ? applyElevationSample(before, ground.heightM, vAcc, GROUND_CLIMB_M)
    : applyElevationSample(before, alt, vAcc);
  return {
    elevGainM: draft.elevGainM + gainDeltaM,
    smoothAltM: state.smoothAltM,
    elevAnchorM: state.anchorAltM,
    ground,
  };
}
