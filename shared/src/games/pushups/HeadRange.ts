/*
 * Turns the apparent nearness of a head into a position between 0 and 1 within a push-up range
 * that is learned on the way. A sample becomes a height and a smoothed speed, which update the
 * range and then a lock that holds a resting head still. The range starts as a guess below the
 * first height and is confirmed by a full repetition or a steady rhythm. Samples must come in
 * order of time, since smoothing, timeouts and the lock all build on the one before.
 */
import { clamp } from '../../utils/clamp.ts';
import { median } from '../../utils/median.ts';

export interface HeadRangeOptions {
  /**
   * A share of the starting height: 0.55 puts the first bottom at 0.45 of the top.
   */
  assumedSpan: number;
  peakSmoothS: number;
  moveMs: number;
  moveShare: number;
  inset: number;
  /**
   * A share of the top's height, not of the range: with 0.2 the bottom is at most 0.8 of the top.
   */
  minSpan: number;
  widenGlideS: number;
  glideS: number;
  lockFadeS: number;
  stillSpeed: number;
  settleShare: number;
  settleS: number;
  lockDeadband: number;
  leadAfter: number;
  leadS: number;
  lockoutShare: number;
  repMemory: number;
  repDepth: number;
  playRepDepth: number;
  playNarrowStep: number;
  turnShare: number;
  /**
   * The least swing of a rhythm, as a share of its mean top height.
   */
  rebuildSwing: number;
  lockStillSpeed: number;
  lockZone: number;
  lockAfterMs: number;
  lockReleaseSpeed: number;
  lockRelease: number;
  lockDriftSpeed: number;
  lockMaxDrift: number;
  lockDriftS: number;
}

/** Shares are of the way between top and bottom, speeds in such ways a second, times as their names say. */
const DEFAULTS: HeadRangeOptions = {
  assumedSpan: 0.55,
  peakSmoothS: 0.06,
  moveMs: 1500,
  moveShare: 0.25,
  inset: 0.06,
  minSpan: 0.2,
  widenGlideS: 0.12,
  glideS: 0.6,
  lockFadeS: 0.25,
  stillSpeed: 0.25,
  settleShare: 0.12,
  settleS: 0.5,
  lockDeadband: 0.08,
  leadAfter: 0.05,
  leadS: 0.05,
  lockoutShare: 0.15,
  repMemory: 4,
  repDepth: 0.45,
  playRepDepth: 0.7,
  playNarrowStep: 0.2,
  turnShare: 0.3,
  rebuildSwing: 0.15,
  lockStillSpeed: 0.12,
  lockZone: 0.8,
  lockAfterMs: 350,
  lockReleaseSpeed: 0.35,
  lockRelease: 0.12,
  lockDriftSpeed: 0.15,
  lockMaxDrift: 0.1,
  lockDriftS: 1.5,
};

interface Turn {
  kind: 'top' | 'bottom';
  z: number;
}

export interface HeadReading {
  ts: number;
  /** From 0 at the bottom of a push-up to 1 at its top. */
  value: number;
  /**
   * False when there was no usable face, and the value is then the last one repeated.
   */
  isLive: boolean;
}

/**
 * Stands in for a range of no width, so that divisions by it stay finite.
 */
const SMALLEST = 0.000001;
/**
 * A way back shorter than this is no turn, however small the range is.
 */
const LEAST_TURN_M = 0.015;
/** A speed between two frames is mostly noise. */
const SPEED_SMOOTH_S = 0.06;

/**
 * Learns between which heights somebody's head moves while they do push-ups, and tells where in between it is: steady
 * while it rests. Heights grow with the distance from the phone, in metres or thereabouts.
 */
export class HeadRange {
  /**
   * The range in use. It may run ahead of a moving head, while the learned one holds what has been
   * settled and the shown one glides after it.
   */
  top = 0;
  bottom = 0;
  shownTop = 0;
  shownBottom = 0;
  learnedTop = 0;
  learnedBottom = 0;
  /**
   * The last top that was set as a whole. It limits how far a confirmed top can be pushed up.
   */
  anchorTop = 0;
  started = false;
  confirmed = false;
  /** While somebody flies, their range changes only slowly. */
  playing = false;
  smooth = 0;
  inLockout = true;
  /**
   * The lowest smoothed height since the arms were last straight.
   */
  excursionLow = 0;
  /**
   * The highest smoothed height since the return to the top, or null while away from it.
   */
  returnPeak: number | null = null;
  lastTripWasRep = false;
  direction: -1 | 0 | 1 = 0;
  extreme = 0;
  /**
   * The farthest height of an overshoot under way, or null when there is none.
   */
  overTop: number | null = null;
  overBottom: number | null = null;
  outsideSince: number | null = null;
  lastTs = 0;
  stillSince: number | null = null;
  locked = false;
  lockShown = 0;
  lockBase = 0;
  lockBaseStart = 0;
  /**
   * What the shown height differs from the measured one after a lock ends. It fades, so that
   * nothing jumps.
   */
  releaseOffset = 0;
  repTops: number[] = [];
  repBottoms: number[] = [];
  turns: Turn[] = [];
  readonly o: HeadRangeOptions;

  private lastSample: { ts: number; z: number; speed: number } | null = null;
  private shown = 1;

  constructor(options: Partial<HeadRangeOptions> = {}) {
    this.o = { ...DEFAULTS, ...options };
  }

  /** One frame, with how near the head is. A face that is gone has no proximity, and leaves the last height. */
  sample(ts: number, proximity: number | null): HeadReading {
    if (proximity === null || !Number.isFinite(proximity) || proximity <= 0) {
      return { ts, value: this.shown, isLive: false };
    }
    // Height is the inverse of nearness: a proximity of 0.2 gives 0.5, and 0.25 gives 0.4.
    const z = 0.1 / proximity;
    const last = this.lastSample;
    // A clock that goes back counts as no time, and a long gap as half a second.
    const dt = last ? clamp((ts - last.ts) / 1000, 0, 0.5) : 0;
    const measured = last && dt > 0 ? (z - last.z) / dt : 0;
    const speed = last ? last.speed + (measured - last.speed) * approach(dt, SPEED_SMOOTH_S) : 0;
    this.lastSample = { ts, z, speed };
    // The range and the lock must be up to date before the height is placed in them.
    this.update(z, speed, ts, dt);
    const span = Math.max(SMALLEST, this.shownTop - this.shownBottom);
    this.shown = clamp((this.steadied(z) - this.shownBottom) / span, 0, 1);
    return { ts, value: this.shown, isLive: true };
  }

  /**
   * Forgets all that was learned and takes this height as the top: 0.6 gives a range from 0.27 to
   * 0.6. Also used when the head has stayed out of range for too long.
   */
  start(z: number, t = 0) {
    this.lastTs = t;
    this.setRange(z, z * (1 - this.o.assumedSpan));
    this.shownTop = this.top;
    this.shownBottom = this.bottom;
    this.smooth = z;
    this.started = true;
    this.confirmed = false;
    this.inLockout = true;
    this.excursionLow = z;
    this.returnPeak = z;
    this.lastTripWasRep = false;
    this.repTops = [];
    this.repBottoms = [];
    this.turns = [];
    this.direction = 0;
    this.overTop = null;
    this.overBottom = null;
    this.outsideSince = null;
    this.stillSince = null;
    this.locked = false;
    this.releaseOffset = 0;
  }

  update(z: number, v: number, t: number, dt: number) {
    if (!this.started) return this.start(z, t);
    const { o } = this;
    const span = Math.max(SMALLEST, this.top - this.bottom);
    this.smooth += (z - this.smooth) * approach(dt, o.peakSmoothS);
    const s = this.smooth;
    // After more than 750 ms without a sample, the trip before the gap no longer teaches a top.
    if (t - this.lastTs > o.moveMs / 2) {
      this.outsideSince = null;
      this.lastTripWasRep = false;
    }
    this.lastTs = t;

    const u = (z - this.learnedBottom) / Math.max(SMALLEST, this.learnedTop - this.learnedBottom);
    // Up to a quarter of the range beyond either end is allowed. Above the top, that limit holds
    // only until the range is confirmed.
    if (u >= -o.moveShare && (this.confirmed || u <= 1 + o.moveShare)) this.outsideSince = null;
    else if (this.outsideSince === null) this.outsideSince = t;
    else if (t - this.outsideSince > o.moveMs) return this.start(z, t);

    if (!this.confirmed) this.settle(z, v / span, dt);
    const inset = o.inset * span;
    // Overshoot goes first, so that the steps after it compare with ends that have already moved.
    // All of them use the span from before.
    this.trackOvershoot(z, s, v, span, inset);
    this.trackLockoutReps(s, span, inset);
    this.trackTurns(s, span);
    this.trackLock(z, v / span, (z - this.bottom) / span, t, dt, span);
    this.bottom = Math.min(this.bottom, this.top * (1 - o.minSpan));

    const [widen, narrow] = [approach(dt, o.widenGlideS), approach(dt, o.glideS)];
    // Growing is quick, with a time constant of 0.12 s, so that the head doesn't stick at an end.
    // Shrinking takes 0.6 s, so that it is hardly seen.
    this.shownTop += (this.top - this.shownTop) * (this.top > this.shownTop ? widen : narrow);
    this.shownBottom += (this.bottom - this.shownBottom) * (this.bottom < this.shownBottom ? widen : narrow);
    this.releaseOffset *= Math.exp(-dt / o.lockFadeS);
  }

  /** Where the head is shown: small movements of a resting one don't count. */
  steadied(z: number): number {
    if (!this.locked) return z + this.releaseOffset;
    const deadband = this.o.lockDeadband * (this.top - this.bottom);
    const way = z - this.lockBase;
    const size = Math.abs(way);
    // Small ways are flattened by a curve that meets the straight part at the same height and
    // slope. With a deadband of 0.04, a way of 0.02 shows as 0.005 and one of 0.06 as 0.04.
    const shown = size < deadband ? size ** 2 / (2 * deadband) : size - deadband / 2;
    return this.lockShown + Math.sign(way) * shown;
  }

  private setRange(top: number, bottom: number) {
    this.top = top;
    this.learnedTop = top;
    this.anchorTop = top;
    this.bottom = bottom;
    this.learnedBottom = bottom;
  }

  private setTop(top: number) {
    this.top = top;
    this.learnedTop = top;
    this.anchorTop = top;
  }

  /** Somebody who rests a little below the assumed top has their top there. */
  private settle(z: number, speed: number, dt: number) {
    const { stillSpeed, settleShare, settleS } = this.o;
    // With a top of 0.6 this is from 0.528 up to 0.6. Lower heights may be the start of a push-up.
    const isNear = z >= this.learnedTop * (1 - settleShare) && z < this.learnedTop;
    if (Math.abs(speed) >= stillSpeed || !isNear) return;
    const shift = (z - this.learnedTop) * approach(dt, settleS);
    // Both ends move together, so the assumed width stays.
    this.setRange(this.learnedTop + shift, this.learnedBottom + shift);
  }

  /** Follows a head that goes beyond what was known. */
  private trackOvershoot(z: number, s: number, v: number, span: number, inset: number) {
    const { stillSpeed, moveShare, leadAfter, leadS } = this.o;
    const isStill = Math.abs(v) / span < stillSpeed;
    const cap = this.confirmed ? this.anchorTop + moveShare * span : Infinity;
    if (this.overTop !== null || z > this.top + inset) {
      this.overTop = Math.max(this.overTop ?? s, s);
      if (isStill || v < 0) {
        // Once the range is confirmed, a single reach upwards teaches nothing, and the top falls
        // back to the learned one.
        if (!this.confirmed) this.learnedTop = this.overTop - inset;
        this.top = this.learnedTop;
        this.overTop = null;
      } else {
        const ahead = z - (this.top + inset);
        // Looks 0.05 s ahead to make up for the smoothing: at a speed of 0.6 that is 0.03 more.
        const followed = ahead > leadAfter * span ? z + v * leadS : z;
        this.top = Math.min(cap, Math.max(this.overTop, followed) - inset);
      }
    }
    if (this.overBottom !== null || z < this.bottom - inset) {
      this.overBottom = Math.min(this.overBottom ?? s, s);
      if (isStill || v > 0) {
        // Unlike at the top, a new low is learned even when the range is confirmed.
        this.bottom = this.overBottom + inset;
        this.learnedBottom = this.bottom;
        this.overBottom = null;
      } else {
        const below = this.bottom - inset - z;
        const followed = below > leadAfter * span ? z + v * leadS : z;
        this.bottom = Math.min(this.overBottom, followed) + inset;
      }
    }
  }

  /** Each way down from straight arms and back teaches where both ends are. */
  private trackLockoutReps(s: number, span: number, inset: number) {
    const { lockoutShare, moveShare, repMemory, repDepth, playRepDepth, playNarrowStep } = this.o;
    if (this.inLockout) {
      // Leaving the top takes 0.225 of the span, while coming back needs only 0.15, so a head at
      // the edge doesn't flip between the two.
      if (s >= this.top - 1.5 * lockoutShare * span) {
        const reached = Math.min(s, this.anchorTop + moveShare * span);
        this.returnPeak = Math.max(this.returnPeak ?? reached, reached);
        return;
      }
      // The top is learned on the way down, when the peak of the return is complete, and only if
      // that return ended a real repetition.
      if (this.lastTripWasRep && this.returnPeak !== null && !this.playing) {
        this.repTops = [...this.repTops, this.returnPeak].slice(-repMemory);
        this.setTop(median(this.repTops) - inset);
      }
      this.returnPeak = null;
      this.inLockout = false;
      this.excursionLow = s;
      return;
    }
    this.excursionLow = Math.min(this.excursionLow, s);
    if (s < this.top - lockoutShare * span) return;
    this.inLockout = true;
    this.returnPeak = s;
    const depth = s - this.excursionLow;
    this.lastTripWasRep = depth >= repDepth * span;
    if (!this.lastTripWasRep) return;
    // In play, only deep repetitions raise the bottom, and by a fifth of the way: from 0.30
    // towards 0.35 it goes to 0.31. Deeper ones have already lowered it as overshoot.
    if (this.playing && this.confirmed) {
      if (depth < playRepDepth * span) return;
      const reached = this.excursionLow + inset;
      if (reached > this.bottom) this.bottom += playNarrowStep * (reached - this.bottom);
      this.learnedBottom = this.bottom;
      return;
    }
    this.repBottoms = [...this.repBottoms, this.excursionLow].slice(-repMemory);
    // The median of the last four keeps one odd repetition from moving the end far.
    this.bottom = median(this.repBottoms) + inset;
    this.learnedBottom = this.bottom;
    this.confirmed = true;
  }

  /** A steady rhythm shows the range of somebody who never reaches the assumed top. */
  private trackTurns(s: number, span: number) {
    const { o } = this;
    const turned = this.findTurn(
      s,
      Math.max(LEAST_TURN_M, o.turnShare * Math.min(span, o.assumedSpan * this.top)),
    );
    if (!turned || this.turns.length < 4) return;
    // Four turns give three ways between them, which must be alike: the shortest at least 0.55 of
    // the longest.
    const gaps = this.turns.slice(1).map(({ z }, index) => Math.abs(z - (this.turns[index]?.z ?? z)));
    const alternates = this.turns.every(({ kind }, index) => kind !== this.turns[index + 1]?.kind);
    const [least, largest] = [Math.min(...gaps), Math.max(...gaps)];
    const tops = this.turns.filter(({ kind }) => kind === 'top').map(({ z }) => z);
    const bottoms = this.turns.filter(({ kind }) => kind === 'bottom').map(({ z }) => z);
    const [meanTop, meanBottom] = [mean(tops), mean(bottoms)];
    if (!alternates || least < o.rebuildSwing * meanTop || least < 0.55 * largest) return;
    const swing = meanTop - meanBottom;
    // In a confirmed range only the top is corrected, and only if each low reaches the bottom
    // while each high stays more than 0.3 of the span below the top.
    if (this.confirmed) {
      const reachesBottom = bottoms.every((z) => z <= this.bottom + (o.inset + o.lockoutShare) * span);
      const missesTop = tops.every((z) => z < this.top - 2 * o.lockoutShare * span);
      if (!reachesBottom || !missesTop || swing < o.repDepth * span) return;
      this.setTop(meanTop - o.inset * swing);
      this.repTops = [meanTop];
      return;
    }
    const fits =
      swing > 0.7 * span && meanTop <= this.top + 0.1 * span && meanBottom >= this.bottom - 0.1 * span;
    // The assumed range already suits this rhythm, so it is left for a full repetition to confirm.
    if (fits) return;
    // Both ends move inwards a little, so that they can be reached: turns at 0.6 and 0.4 give
    // 0.588 and 0.412.
    this.setRange(meanTop - o.inset * swing, meanBottom + o.inset * swing);
    this.repTops = [meanTop];
    this.repBottoms = [meanBottom];
    this.inLockout = true;
    this.returnPeak = s;
    this.confirmed = true;
  }

  /**
   * Tells of a turn only once the head has come back from its extreme by more than the least way.
   * With a high of 0.60 and a least way of 0.075, the top is noted when the height falls below
   * 0.525.
   */
  private findTurn(s: number, least: number): boolean {
    if (this.direction === 0) {
      this.direction = 1;
      this.extreme = s;
      return false;
    }
    const isRising = this.direction === 1;
    // Positive when the head goes on in the current direction, whichever that is.
    const beyond = (s - this.extreme) * this.direction;
    if (beyond >= 0) this.extreme = s;
    if (beyond >= -least) return false;
    this.turns = [
      ...this.turns,
      { kind: isRising ? ('top' as const) : ('bottom' as const), z: this.extreme },
    ].slice(-4);
    this.direction = isRising ? -1 : 1;
    this.extreme = s;
    return true;
  }

  /** Holds what is shown while the head rests at the top. */
  private trackLock(z: number, speed: number, position: number, t: number, dt: number, span: number) {
    const { o } = this;
    if (!this.locked) {
      // One quick or low sample starts the wait of 350 ms again.
      if (Math.abs(speed) > o.lockStillSpeed || position < o.lockZone) {
        this.stillSince = null;
        return;
      }
      this.stillSince ??= t;
      if (t - this.stillSince < o.lockAfterMs) return;
      // Includes what is left of the last release, so that locking causes no jump.
      this.lockShown = z + this.releaseOffset;
      this.lockBase = z;
      this.lockBaseStart = z;
      this.locked = true;
      return;
    }
    const way = Math.abs(z - this.lockBase);
    const isLeaving = Math.abs(speed) > o.lockReleaseSpeed && way > 0.5 * o.lockDeadband * span;
    if (way > o.lockRelease * span || isLeaving) {
      // Must be worked out before the lock is taken off, as the steadied height depends on it.
      this.releaseOffset = this.steadied(z) - z;
      this.locked = false;
      this.stillSince = null;
    } else if (Math.abs(speed) < o.lockDriftSpeed) {
      // A slow drift pulls the base along, so that it doesn't end the lock, but at most a tenth of
      // the span from where it began.
      const drifted = this.lockBase + (z - this.lockBase) * approach(dt, o.lockDriftS);
      const farthest = o.lockMaxDrift * span;
      this.lockBase = clamp(drifted, this.lockBaseStart - farthest, this.lockBaseStart + farthest);
    }
  }
}

/** How much of a way is gone after a time, with a time constant in seconds. */
const approach = (dt: number, constant: number) => 1 - Math.exp(-dt / constant);

/**
 * Gives 0 for an empty list instead of dividing by zero.
 */
const mean = (values: readonly number[]) =>
  values.reduce((sum, value) => sum + value, 0) / (values.length || 1);
