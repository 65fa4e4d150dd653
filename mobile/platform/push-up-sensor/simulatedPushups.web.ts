import type { PushupSensorFrame } from '@corvanta/shared/src/games/pushups/trackingTechniques';

/** Set to a number in the browser's local storage, somebody does as many push-ups a minute over the page. */
const SETTING = 'corvanta-simulated-pushups';

const FRAME_MS = 50;
const REST_MS = 1500;
const TOP_CM = 46;
const BOTTOM_CM = 15;

export function simulatedPace(): number | null {
  const pace = Number(localStorage.getItem(SETTING));
  return pace > 0 ? pace : null;
}

export function simulatePushups(pace: number, onFrame: (frame: PushupSensorFrame) => void): () => void {
  const startedAt = performance.now();
  const timer = setInterval(() => {
    const ts = performance.now();
    const done = (Math.max(0, ts - startedAt - REST_MS) / 60_000) * pace;
    const distance = TOP_CM - (TOP_CM - BOTTOM_CM) * (0.5 - Math.cos(done * 2 * Math.PI) / 2);
    const size = 11 / distance;
    onFrame({
      ts,
      brightness: 0.5,
      face: true,
      size,
      cx: 0.5,
      cy: 0.5,
      lab: { box: size, ipd: size * 1.02 },
    });
  }, FRAME_MS);
  return () => clearInterval(timer);
}
