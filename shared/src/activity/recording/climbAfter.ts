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
  const wasExact = draft.ground?.isExact ?? false;
  // Between the two, the phone is taken for what it was before.
  const isExact = vAcc !== null && vAcc <= (wasExact ? SATELLITES_M : BAROMETER_M);
  // The two kinds of heights may be metres apart, which nobody has climbed.
  const before = isExact === wasExact ? draft : { ground: null, smoothAltM: null, elevAnchorM: null };
  const ground = followGround(before.ground ?? null, alt, metres, isExact);
  const { state, gainDeltaM } = applyElevationSample(
    { smoothAltM: before.smoothAltM, anchorAltM: before.elevAnchorM },
    ground.heightM,
    vAcc,
    GROUND_CLIMB_M,
  );
  return {
    elevGainM: draft.elevGainM + gainDeltaM,
    smoothAltM: state.smoothAltM,
    elevAnchorM: state.anchorAltM,
    ground,
  };
}
