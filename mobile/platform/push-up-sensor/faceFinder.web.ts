import type { Detection, FaceDetection } from '@mediapipe/face_detection';
import { version } from '@mediapipe/face_detection/package.json';

/** The build puts the library's files there, and browsers keep them for good: also for a time without a network. */
const FOLDER = `/_expo/static/face-detection-${version}/`;

export type FaceFinder = (picture: HTMLCanvasElement) => Promise<Detection | null>;

let loading: Promise<FaceFinder> | null = null;

/** Loads what finds faces, once: 2 MB on their way, and memory that the library doesn't give back. */
export function loadFaceFinder(): Promise<FaceFinder> {
  loading ??= load().catch((error: unknown) => {
    loading = null;
    throw error;
  });
  return loading;
}

async function load(): Promise<FaceFinder> {
  await addScript(`${FOLDER}face_detection.js`);
  const { FaceDetection: Finder } = globalThis as unknown as { FaceDetection: typeof FaceDetection };
  const finder = new Finder({ locateFile: (name) => `${FOLDER}${name}` });
  // It must not be told how sure to be: that takes its other settings away.
  finder.setOptions({ model: 'short' });
  let found: Detection | null = null;
  finder.onResults(({ detections }) => {
    found = largestOf(detections);
  });
  await finder.initialize();
  return async (image) => {
    try {
      await finder.send({ image });
    } catch (error) {
      loading = null; // what has failed once fails from then on
      throw error;
    }
    return found;
  };
}

/** Whoever is nearest: others may stand behind them. */
const largestOf = (detections: readonly Detection[]) =>
  detections.reduce<Detection | null>(
    (largest, next) => (next.boundingBox.height > (largest?.boundingBox.height ?? 0) ? next : largest),
    null,
  );

const addScript = (src: string) =>
  new Promise<void>((resolve, reject) => {
    const script = document.createElement('script');
    script.src = src;
    script.addEventListener('load', () => resolve());
    script.addEventListener('error', () => {
      script.remove();
      reject(new Error('The face finder could not be loaded.'));
    });
    document.head.append(script);
  });
