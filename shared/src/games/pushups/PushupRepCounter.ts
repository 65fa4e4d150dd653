import { quantile } from './quantile.ts';

export interface PushupRepCounterOptions {
  /** How long a face may be gone at the bottom, where it is too near to be seen. */
  downOcclusionMs: number;
  calibrationMs: number;
  calibrationSamples: number;
  calibrationSpread: number;
  calibrationTimeoutMs: number;
  motionSwingRatio: number;
  noiseGate: number;
  maxSwingRatio: number;
  minDownMs: number;
  excursionGapMs: number;
  swingBootstrapAdapt: number;
  swingShrinkAdapt: number;
  swingAdapt: number;
  downFraction: number;
}

/** Tuned against the signals in `testing/pushupSignals`: from 8 to 90 push-ups a minute, at 10 to 30 frames a second. */
const DEFAULTS: PushupRepCounterOptions = {
  downOcclusionMs: 5000,
  calibrationMs: 700,
  calibrationSamples: 6,
  calibrationSpread: 0.09,
  calibrationTimeoutMs: 5000,
  motionSwingRatio: 0.22,
  noiseGate: 1, // of quick movements seen by a slow camera, half the difference between two frames is way
  maxSwingRatio: 8, // from 50 to 12 cm a face grows fourfold, and some go lower
  minDownMs: 110, // two frames of a slow camera
  excursionGapMs: 120,
  swingBootstrapAdapt: 0.8,
  swingShrinkAdapt: 0.35,
  swingAdapt: 0.5,
  downFraction: 0.5,
};

export type PushupPhase = 'calibrating' | 'up' | 'down' | 'lost';

export interface PushupRepEvent {
  phase: PushupPhase;
  count: number;
  /** From 0 to 1, in what the camera sees. */
  depth: number;
  /** From 0 to 1, in the way that the face has gone. */
  travel: number;
  repCompleted: boolean;
  /** From 0 to 1: how much of the calibration is done. */
  calibration: number;
}

interface Sample {
  v: number;
  t: number;
}

/** Single wrong readings are left out, as long as the camera is quick enough to have others beside them. */
const SMOOTH_MS = 100;
/** The slowest push-up that is caught while the resting level is still being learned. */
const TRAIL_MS = 9000;
const FIRST_SWING = 0.6;
const LEAST_SWING = 0.2;
/** Shares of the expected way down, at which the tracking changes its mind. */
const UP_SHARE = 0.3;
const DEEP_SHARE = 0.85;
const RETURN_SHARE = 0.4;
const LEAST_REP_GAP_MS = 300;
/** How long somebody rests elsewhere until that is the new top. */
const AWAY_MS = { below: 300, above: 2000, unproven: 3000, proven: 7000 };

/**
 * Counts push-ups over a phone that lies on the floor, from how near the face is. What comes in grows as the face comes
 * nearer, in any unit; times are those of the frames in milliseconds, which may come unevenly.
 */
export class PushupRepCounter {
  phase: PushupPhase = 'calibrating';
  count = 0;
  /** What is measured at the top, with straight arms. */
  baseline = 0;
  /** How much more is expected at the bottom. */
  swing = 0;
  noiseSigma = 0;
  smoothed: number | null = null;
  awaySince = 0;
  baselineProven = false;
  lastRawValue: number | null = null;
  calibrationStartedAt = 0;
  downSince = 0;
  lastRepAt = 0;
  lastSampleAt = 0;
  excursionPeak = 0;
  excursionStart = 0;
  excursionBelowSince = 0;
  excursionCounted = false;
  lostFaceSince = 0;
  calibrationDiffs: number[] = [];
  readonly opts: PushupRepCounterOptions;

  private calibrationBuffer: Sample[] = [];
  private motionTrail: Sample[] = [];
  private rawWindow: Sample[] = [];
  /** The farthest since the last push-up, and the nearest since the way down began. */
  private top = 0;
  private bottom = 0;
  private restsAt = 0;

  constructor(options: Partial<PushupRepCounterOptions> = {}) {
    this.opts = { ...DEFAULTS, ...options };
  }

  /** Above it somebody is on their way down. */
  get upLevel() {
    return this.levelAt(UP_SHARE);
  }

  get downLevel() {
    return this.levelAt(DEEP_SHARE);
  }

  get minSwing() {
    return Math.max(this.baseline * LEAST_SWING, this.noiseSigma * this.opts.noiseGate, Number.MIN_VALUE);
  }

  /** One frame in which the face was found. */
  sample(value: number, t: number): PushupRepEvent {
    this.lastSampleAt = t;
    this.lostFaceSince = 0;
    if (this.phase === 'calibrating') {
      const hasCounted = this.calibrate(value, t);
      return this.event(hasCounted);
    }
    const v = this.smooth(value, t);
    if (this.phase === 'lost') {
      this.phase = 'up';
      this.top = v;
      this.clearExcursion();
    }
    let hasCounted = this.phase === 'up' ? this.followUp(v, t) : this.followDown(v, t);
    if (hasCounted && this.excursionStart) this.excursionCounted = true;
    if (this.trackExcursion(v, t)) hasCounted = true;
    this.followBaseline(v, t);
    return this.event(hasCounted);
  }

  /** A frame without a face that could be measured. */
  markLost(t?: number): PushupRepEvent {
    if (this.phase === 'down' && t !== undefined && t - this.lastSampleAt < this.opts.downOcclusionMs) {
      this.lostFaceSince ||= t;
      return this.event(false);
    }
    if (this.phase === 'calibrating') this.restartCalibration();
    else this.phase = 'lost';
    this.downSince = 0;
    return this.event(false);
  }

  /** Learns the resting level anew. What was counted stays. */
  recalibrate() {
    this.phase = 'calibrating';
    this.baseline = 0;
    this.swing = 0;
    this.noiseSigma = 0;
    this.downSince = 0;
    this.lostFaceSince = 0;
    this.awaySince = 0;
    this.restartCalibration();
    this.clearExcursion();
  }

  resetCount() {
    this.count = 0;
  }

  event(repCompleted: boolean): PushupRepEvent {
    const { phase, count, baseline, swing, smoothed } = this;
    const isTracking = phase !== 'calibrating' && swing > 0 && smoothed !== null;
    const depth = isTracking ? (smoothed - baseline) / (this.downLevel - baseline) : 0;
    const travel =
      isTracking && smoothed > 0 ? ((smoothed - baseline) * (baseline + swing)) / (smoothed * swing) : 0;
    const [first, last] = [this.calibrationBuffer[0], this.calibrationBuffer.at(-1)];
    const calibration = first && last ? Math.min(1, (last.t - first.t) / this.opts.calibrationMs) : 0;
    return { phase, count, depth: toShare(depth), travel: toShare(travel), repCompleted, calibration };
  }

  private followUp(v: number, t: number) {
    this.top = Math.min(this.top, v);
    const way = 1 / this.top - 1 / (this.top + this.swing);
    const isDown = 1 / this.top - 1 / v >= this.opts.downFraction * way && v - this.top >= this.minSwing;
    if (!isDown) return false;
    this.phase = 'down';
    this.downSince = t;
    this.bottom = v;
    return false;
  }

  /** The way back counts from the deepest point, so that a phone that was pushed aside goes on counting. */
  private followDown(v: number, t: number) {
    this.bottom = Math.max(this.bottom, v);
    const [highest, lowest] = [1 / this.top, 1 / this.bottom];
    const expected = highest - 1 / (this.top + this.swing);
    if (1 / v - lowest < RETURN_SHARE * Math.min(expected, highest - lowest)) return false;
    const isRep = t - this.downSince >= this.opts.minDownMs && t - this.lastRepAt >= LEAST_REP_GAP_MS;
    this.phase = 'up';
    this.downSince = 0;
    this.top = v;
    if (isRep) this.addRep(t);
    return isRep;
  }

  private addRep(t: number) {
    this.count += 1;
    this.lastRepAt = t;
    this.baselineProven = true;
  }

  /** Learns how deep this person goes, and counts a first push-up that was less than expected. */
  private trackExcursion(v: number, t: number) {
    const { baseline, opts } = this;
    if (v > this.upLevel) {
      if (this.excursionStart) this.excursionPeak = Math.max(this.excursionPeak, v);
      else {
        this.excursionStart = t;
        this.excursionPeak = v;
        this.excursionCounted = false;
      }
      this.excursionBelowSince = 0;
      return false;
    }
    if (!this.excursionStart) return false;
    this.excursionBelowSince ||= t;
    if (t - this.excursionBelowSince < opts.excursionGapMs) return false;

    const amplitude = this.excursionPeak - baseline;
    const duration = this.excursionBelowSince - this.excursionStart;
    const wasCounted = this.excursionCounted;
    this.clearExcursion();
    if (duration < opts.minDownMs || amplitude < this.minSwing) return false;
    if (this.count > 0 && !wasCounted && amplitude < 0.55 * this.swing) return false;
    const known = amplitude < this.swing ? opts.swingShrinkAdapt : opts.swingAdapt;
    const rate = this.count === 0 ? opts.swingBootstrapAdapt : known;
    const next = Math.max(this.minSwing, this.swing + (amplitude - this.swing) * rate);
    this.swing = Math.min(baseline * opts.maxSwingRatio, next);
    if (wasCounted || this.count > 0 || amplitude < this.swing * opts.downFraction) return false;
    this.addRep(t);
    this.phase = 'up';
    this.top = v;
    return true;
  }

  /** Somebody who rests nearer or farther than before has moved, or the phone has. */
  private followBaseline(v: number, t: number) {
    const isBelow = v < this.baseline * 0.92;
    if (!isBelow && v <= this.upLevel) {
      this.awaySince = 0;
      return;
    }
    this.awaySince ||= t;
    const away = t - this.awaySince;
    if (this.phase === 'down') {
      if (Math.abs(v - this.restsAt) > 0.08 * v) {
        this.restsAt = v;
        this.awaySince = t;
      } else if (away > (this.baselineProven ? AWAY_MS.proven : AWAY_MS.unproven)) this.recalibrate();
      return;
    }
    if (away < (isBelow ? AWAY_MS.below : AWAY_MS.above)) return;
    this.baseline = v;
    if (!isBelow) this.clearExcursion();
  }

  private calibrate(v: number, t: number) {
    const { calibrationMs, calibrationSamples, calibrationSpread, calibrationTimeoutMs } = this.opts;
    this.calibrationStartedAt ||= t;
    if (this.calibrateFromRep(v, t)) return true;
    const buffer = this.calibrationBuffer;
    buffer.push({ v, t });
    if (t - (buffer[0]?.t ?? t) < calibrationMs || buffer.length < calibrationSamples) return false;
    this.noiseSigma = this.getNoise();
    const values = buffer.map((sample) => sample.v).sort((a, b) => a - b);
    const middle = quantile(values, 0.5);
    const spread = middle > 0 ? (quantile(values, 0.9) - quantile(values, 0.1)) / middle : 1;
    if (spread <= calibrationSpread) this.lockBaseline(middle);
    else if (t - this.calibrationStartedAt >= calibrationTimeoutMs) this.lockBaseline(quantile(values, 0.2));
    else this.calibrationBuffer = [];
    return false;
  }

  /** For people who begin at once: their first push-up shows where its top is. */
  private calibrateFromRep(v: number, t: number) {
    this.addToTrail(v, t);
    const trail = this.motionTrail;
    const peak = indexOfExtreme(trail, 0, (a, b) => a > b);
    if (peak === 0 || peak === trail.length - 1) return false;
    const trough = indexOfExtreme(trail, peak + 1, (a, b) => a < b);
    const [highest, lowest] = [trail[peak], trail[trough]];
    if (!highest || !lowest || t - lowest.t < 150) return false;
    const before = Math.min(...trail.slice(0, peak).map((sample) => sample.v));
    const noise = this.getNoise();
    const rise = highest.v - lowest.v;
    const need = Math.max(lowest.v * this.opts.motionSwingRatio, noise * this.opts.noiseGate * 2);
    if (rise < need || highest.v - before < need) return false;
    const half = lowest.v + rise / 2;
    const isDeep = (index: number) => (trail[index]?.v ?? -1) >= half;
    let [from, to] = [peak, peak];
    while (isDeep(from - 1)) from -= 1;
    while (isDeep(to + 1)) to += 1;
    if ((trail[to]?.t ?? 0) - (trail[from]?.t ?? 0) < this.opts.minDownMs) return false;

    this.noiseSigma = noise;
    this.lockBaseline(lowest.v);
    this.swing = Math.min(lowest.v * this.opts.maxSwingRatio, Math.max(this.minSwing, rise));
    this.addRep(t);
    return true;
  }

  private addToTrail(v: number, t: number) {
    if (this.lastRawValue !== null) this.calibrationDiffs.push(Math.abs(v - this.lastRawValue));
    this.lastRawValue = v;
    this.motionTrail.push({ v, t });
    while (t - (this.motionTrail[0]?.t ?? t) > TRAIL_MS) {
      this.motionTrail.shift();
      this.calibrationDiffs.shift();
    }
  }

  private getNoise() {
    const sorted = this.calibrationDiffs.toSorted((a, b) => a - b);
    return sorted[Math.floor(sorted.length / 2)] ?? 0;
  }

  private lockBaseline(value: number) {
    this.baseline = value;
    this.swing = value * FIRST_SWING;
    this.phase = 'up';
    this.top = value;
    this.smoothed = value;
    this.awaySince = 0;
    this.restartCalibration(value);
    this.clearExcursion();
  }

  private restartCalibration(smoothed: number | null = null) {
    this.calibrationBuffer = [];
    this.motionTrail = [];
    this.calibrationDiffs = [];
    this.rawWindow = [];
    this.lastRawValue = null;
    this.calibrationStartedAt = 0;
    this.smoothed = smoothed;
  }

  private clearExcursion() {
    this.excursionStart = 0;
    this.excursionPeak = 0;
    this.excursionBelowSince = 0;
    this.excursionCounted = false;
  }

  private smooth(v: number, t: number) {
    this.rawWindow = this.rawWindow.filter((sample) => t - sample.t < SMOOTH_MS);
    this.rawWindow.push({ v, t });
    const values = this.rawWindow.map((sample) => sample.v).sort((a, b) => a - b);
    const smoothed = values.length > 2 ? quantile(values, 0.5) : v;
    this.smoothed = smoothed;
    return smoothed;
  }

  /** What is measured once the face has gone this share of the way from the top to the bottom. */
  private levelAt(share: number) {
    const { baseline, swing } = this;
    return (baseline * (baseline + swing)) / (baseline + swing * (1 - share) || 1);
  }
}

const toShare = (value: number) => Math.min(1, Math.max(0, value));

/** The first of the most extreme samples from an index on. */
function indexOfExtreme(samples: Sample[], from: number, isBeyond: (a: number, b: number) => boolean) {
  let found = from;
  for (let index = from + 1; index < samples.length; index += 1) {
    if (isBeyond(samples[index]?.v ?? 0, samples[found]?.v ?? 0)) found = index;
  }
  return found;
}
