import { type HeadFeed, pushHeadReading } from './headFeed.ts';
import { HeadRange } from './HeadRange.ts';
import { type PushupPhase, PushupRepCounter } from './PushupRepCounter.ts';
import type { PushupSensorFrame } from './trackingTechniques.ts';

export type SetupHint = 'too-dark' | 'no-face' | 'off-center';

/** What screens say of the tracking. It is the same object until something of it changes. */
export interface TrackingState {
  phase: PushupPhase;
  hint: SetupHint | null;
  /** Push-ups before the round, which prove that the camera sees them. */
  practiceReps: number;
  count: number;
}

/** What changes with every frame. */
export interface TrackedMotion {
  isLive: boolean;
  depth: number;
  travel: number;
  calibration: number;
}

/** A value that has to come back some way before it counts as left. */
const DARK = { enter: 0.1, leave: 0.16 };
const OFF_CENTER = { enter: 0.32, leave: 0.26 };
/** At the bottom of a push-up no face is found. One that was large before has only come too near. */
const LOST_GRACE_MS = 700;
const NEAR = { size: 0.5, graceMs: 2500 };

/** Joins what the camera sees to the counting of push-ups, and to a bird that follows the head. */
export class PushupTracker {
  state: TrackingState = { phase: 'calibrating', hint: null, practiceReps: 0, count: 0 };
  motion: TrackedMotion = { isLive: false, depth: 0, travel: 0, calibration: 0 };
  headFeed: HeadFeed = [0];

  private headRange: HeadRange | null = null;
  private counter = new PushupRepCounter();
  private isCounting = false;
  private countBase = 0;
  private isDark = false;
  private isOffCenter = false;
  private lastSeen: number | null = null;
  private lastProximity = 0;

  /** Takes one frame, and tells whether it ended a push-up. One without a time is no frame. */
  step(frame: PushupSensorFrame): boolean {
    const { ts, brightness, face, size = 0, cx, cy } = frame;
    if (!Number.isFinite(ts)) return false;
    if (brightness !== undefined && Number.isFinite(brightness)) {
      this.isDark = brightness < (this.isDark ? DARK.leave : DARK.enter);
    }
    // The games go by the face alone, whatever else the sensor measures.
    const proximity = face && Number.isFinite(size) && size > 0 ? size : null;
    if (this.headRange) {
      this.headFeed = pushHeadReading(this.headFeed, this.headRange.sample(ts, proximity));
    }
    if (proximity === null) {
      this.missFace(ts);
      return false;
    }
    this.lastSeen = ts;
    this.lastProximity = proximity;
    if (cx !== undefined && cy !== undefined) {
      const off = Math.max(Math.abs(cx - 0.5), Math.abs(cy - 0.5));
      this.isOffCenter = off > (this.isOffCenter ? OFF_CENTER.leave : OFF_CENTER.enter);
    }
    const { phase, count, depth, travel, calibration, repCompleted } = this.counter.sample(proximity, ts);
    const isLive = phase === 'up' || phase === 'down';
    this.motion = { isLive, depth, travel: isLive ? travel : this.motion.travel, calibration };
    this.change({ phase, hint: phase === 'calibrating' && this.isOffCenter ? 'off-center' : null });
    if (!repCompleted) return false;
    if (this.isCounting) this.change({ count: this.countBase + count });
    else {
      this.counter.resetCount();
      this.change({ practiceReps: this.state.practiceReps + 1 });
    }
    return true;
  }

  /** Whether `headFeed` tells where the head is. */
  followHead(isFollowed: boolean) {
    this.headRange = isFollowed ? new HeadRange() : null;
  }

  /** While somebody flies by it, their range changes only slowly. */
  setPlaying(isPlaying: boolean) {
    if (this.headRange) this.headRange.playing = isPlaying;
  }

  /** From here on push-ups count, on top of those that somebody has already. */
  startCounting(base = 0) {
    this.isCounting = true;
    this.counter.resetCount();
    this.countBase = base;
    this.change({ count: base });
  }

  stopCounting() {
    this.isCounting = false;
  }

  /** A camera that was started anew: its times may begin anew, and the phone may lie elsewhere. */
  restart() {
    this.counter = new PushupRepCounter();
    this.countBase = this.state.count;
    this.lastSeen = null;
    this.motion = { isLive: false, depth: 0, travel: 0, calibration: 0 };
    this.change({ phase: 'calibrating', hint: null });
  }

  private missFace(ts: number) {
    const grace = this.lastProximity > NEAR.size ? NEAR.graceMs : LOST_GRACE_MS;
    if (this.lastSeen !== null && ts - this.lastSeen < grace) return;
    const { phase, calibration } = this.counter.markLost(ts);
    const isDown = phase === 'down'; // too near to be seen, which is as it should be
    this.motion = { ...this.motion, isLive: isDown, ...(!isDown && { depth: 0, calibration }) };
    this.change(isDown ? { phase } : { phase, hint: this.isDark ? 'too-dark' : 'no-face' });
  }

  private change(changes: Partial<TrackingState>) {
    const next = { ...this.state, ...changes };
    const keys = Object.keys(changes) as (keyof TrackingState)[];
    if (keys.some((key) => next[key] !== this.state[key])) this.state = next;
  }
}
