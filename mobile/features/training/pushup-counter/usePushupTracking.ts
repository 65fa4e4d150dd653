import type { HeadFeed } from '@corvanta/shared/src/games/pushups/headFeed';
import { PushupTracker } from '@corvanta/shared/src/games/pushups/PushupTracker';
import type { PushupSensorFrame } from '@corvanta/shared/src/games/pushups/trackingTechniques';
import { useEffect, useRef, useState } from 'react';
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { haptics } from '#/lib/haptics/haptics';
import { isPushupSensorAvailable } from '#/platform/push-up-sensor/pushupSensor';

/** "off" where no camera can count. */
export type CameraStatus = 'off' | 'starting' | 'running' | 'error';

const LOOK_EVERY_MS = 1000;
/** A phone call or another app takes the camera away without a word. */
const STALLED_AFTER_LOOKS = 4;

export type PushupTracking = ReturnType<typeof usePushupTracking>;

/**
 * Counts the push-ups of whoever is above the phone. `PushupCamera` draws what it sees and keeps it running. `onRep` gets
 * the new count, but only of push-ups after `startCounting`.
 */
export function usePushupTracking({
  onRep,
  onPractice,
  followsHead = false,
  isCountingAtOnce = false,
}: TrackingOptions = {}) {
  const [tracker] = useState(() => {
    const created = new PushupTracker();
    if (isCountingAtOnce) created.startCounting();
    return created;
  });
  const [state, setState] = useState(tracker.state);
  const [status, setStatus] = useState<CameraStatus>(() => (isPushupSensorAvailable() ? 'starting' : 'off'));
  /** Each start of the camera is a sensor of its own. */
  const [start, setStart] = useState(0);
  const depth = useSharedValue(0);
  const calibration = useSharedValue(0);
  const travel = useSharedValue(0);
  const live = useSharedValue(0);
  const headFeed = useSharedValue<HeadFeed>([0]);
  const frames = useRef(0);

  useEffect(() => {
    tracker.followHead(followsHead);
  }, [followsHead, tracker]);

  const restart = () => {
    tracker.restart();
    setState(tracker.state);
    setStatus('starting');
    setStart((count) => count + 1);
  };

  useEffect(() => {
    if (status !== 'running') return undefined;
    let [seen, looks] = [frames.current, 0];
    const timer = setInterval(() => {
      looks = frames.current === seen ? looks + 1 : 0;
      seen = frames.current;
      if (looks < STALLED_AFTER_LOOKS) return;
      tracker.restart();
      setState(tracker.state);
      setStatus('starting');
      setStart((count) => count + 1);
    }, LOOK_EVERY_MS);
    return () => clearInterval(timer);
  }, [status, tracker]);

  const takeFrame = (frame: PushupSensorFrame) => {
    frames.current += 1;
    if (status !== 'running') setStatus('running');
    const before = tracker.state;
    const hasCounted = tracker.step(frame);
    const { motion } = tracker;
    depth.set(withTiming(motion.depth, { duration: motion.isLive ? 90 : 200 }));
    calibration.set(withTiming(motion.calibration, { duration: 150 }));
    travel.set(motion.travel);
    live.set(motion.isLive ? 1 : 0);
    if (followsHead) headFeed.set(tracker.headFeed);
    if (tracker.state !== before) setState(tracker.state);
    if (!hasCounted) return;
    if (tracker.state.practiceReps > before.practiceReps) return onPractice?.();
    haptics.medium();
    onRep?.(tracker.state.count);
  };

  return {
    ...state,
    status,
    depth,
    calibration,
    travel,
    live,
    headFeed,
    restart,
    /** From here on push-ups count, on top of those that were done before. */
    startCounting: (base?: number) => {
      tracker.startCounting(base);
      setState(tracker.state);
    },
    stopCounting: () => tracker.stopCounting(),
    /** A head that steers keeps its range from now on, or learns it again. */
    setPlaying: (isPlaying: boolean) => tracker.setPlaying(isPlaying),
    sensor: { start, takeFrame, fail: () => setStatus('error') },
  };
}

interface TrackingOptions {
  onRep?: ((count: number) => void) | undefined;
  /** For push-ups that don't count yet. */
  onPractice?: () => void;
  /** Whether `headFeed` tells where the head is. */
  followsHead?: boolean;
  /** There is no practice: the first push-up counts. */
  isCountingAtOnce?: boolean;
}

export type TrackedValue = SharedValue<number>;
