import { createExternalStore } from '#/lib/stores/createExternalStore';
import { createHeadGestureDetector } from './headGestureRules';
import type { HeadGestureSettings } from './headGestureSettings';
import {
  acquireHeadphoneMotionSession,
  getHeadphoneMotionAuthorizationStatus,
  type HeadMotionAuthorization,
} from '../headphoneMotionSession';

export type HeadGestureTestStatus = 'idle' | 'listening' | 'receiving' | 'silent' | 'disconnected';

interface TestOptions {
  settings: HeadGestureSettings;
  /** Whether the feed may still be opened a second time while the screen is open. */
  canRetry: () => boolean;
  onRetry: () => void;
  onStatus: (status: HeadGestureTestStatus) => void;
  onAuthorization: (status: HeadMotionAuthorization) => void;
  onRecognised: () => void;
}

const CHECK_MS = 1000;
const FIRST_SAMPLE_MS = 3000;
const STALE_MS = 2500;

/** A gesture that is only tried out logs no set. */
export const isTryingGesture = createExternalStore({ initialValue: false });

/** Shows whether the headphones are connected and the gesture is recognised. Returns a function that stops it. */
export function startHeadGestureTest({ settings, ...tell }: TestOptions): () => void {
  const detector = createHeadGestureDetector(settings.gesture, settings.sensitivity);
  const startedAt = Date.now();
  let lastSampleAt: number | null = null;
  const listen = () =>
    acquireHeadphoneMotionSession({
      onSample: (sample) => {
        lastSampleAt = Date.now();
        tell.onStatus('receiving');
        if (detector.push(sample)) tell.onRecognised();
      },
      onConnectionChange: (isConnected) => tell.onStatus(isConnected ? 'listening' : 'disconnected'),
    });
  const check = () => {
    const authorization = getHeadphoneMotionAuthorizationStatus();
    tell.onAuthorization(authorization);
    const now = Date.now();
    const isUnheard = lastSampleAt === null && now - startedAt > FIRST_SAMPLE_MS;
    // The first feed may have been opened before the person had allowed it.
    if (authorization === 'authorized' && isUnheard && tell.canRetry()) {
      tell.onRetry();
      session.release();
      session = listen();
    } else if (lastSampleAt !== null && now - lastSampleAt > STALE_MS) {
      tell.onStatus('silent');
    }
  };

  isTryingGesture.set(true);
  tell.onStatus('listening');
  let session = listen();
  const timer = setInterval(check, CHECK_MS);
  return () => {
    clearInterval(timer);
    session.release();
    isTryingGesture.set(false);
  };
}
