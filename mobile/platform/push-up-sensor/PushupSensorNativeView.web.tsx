import { useEffect, useRef } from 'react';
import { loadFaceFinder } from './faceFinder';
import type { PushupSensorProps } from './pushupSensorProps';
import { readFace } from './readFace';
import { simulatedPace, simulatePushups } from './simulatedPushups';

/** The library makes every picture small; a small one gets there sooner. */
const LONGER_EDGE = 256;
const BRIGHTNESS_EVERY_MS = 500;

const CAMERA = { video: { facingMode: 'user', width: { ideal: 640 }, height: { ideal: 480 } }, audio: false };

/** Looks at whoever is above the phone, and shows them as a mirror does. Its pictures are kept nowhere. */
export function PushupSensorNativeView({ onFrame, onFailed }: PushupSensorProps) {
  const video = useRef<HTMLVideoElement>(null);
  const latest = useRef({ onFrame, onFailed });
  useEffect(() => {
    latest.current = { onFrame, onFailed };
  });

  useEffect(() => {
    const pace = simulatedPace();
    if (pace !== null) return simulatePushups(pace, (frame) => latest.current.onFrame(frame));
    const preview = video.current;
    if (!preview) return undefined;
    const closing = new AbortController();
    watch(preview, closing.signal, (frame) => latest.current.onFrame(frame)).catch((failure: unknown) => {
      if (closing.signal.aborted) return;
      latest.current.onFailed();
      if (failure instanceof TypeError || failure instanceof ReferenceError) reportError(failure); // our own mistake
    });
    return () => closing.abort();
  }, []);

  return (
    <video
      ref={video}
      muted
      playsInline
      aria-hidden
      style={{ width: '100%', height: '100%', objectFit: 'cover', transform: 'scaleX(-1)' }}
    />
  );
}

/** Resolves once it is aborted. */
async function watch(video: HTMLVideoElement, signal: AbortSignal, onFrame: PushupSensorProps['onFrame']) {
  const [stream, findFace] = await Promise.all([openCamera(signal), loadFaceFinder()]);
  if (signal.aborted) return;
  video.srcObject = stream;
  await video.play();
  const picture = document.createElement('canvas');
  const context = picture.getContext('2d');
  const measureBrightness = createBrightnessMeter();
  while (!signal.aborted) {
    const ts = await nextPicture(video);
    if (signal.aborted) return;
    if (stream.getVideoTracks().every(({ readyState }) => readyState === 'ended')) {
      throw new Error('The camera is in use elsewhere.');
    }
    const scale = LONGER_EDGE / Math.max(video.videoWidth, video.videoHeight, 1);
    picture.width = Math.round(video.videoWidth * scale);
    picture.height = Math.round(video.videoHeight * scale);
    if (!context || picture.width === 0 || picture.height === 0) continue;
    context.drawImage(video, 0, 0, picture.width, picture.height);
    const face = await findFace(picture);
    if (signal.aborted) return;
    const preview = { width: video.clientWidth, height: video.clientHeight };
    onFrame({ ts, brightness: measureBrightness(picture, ts), ...readFace(face, picture, preview) });
  }
}

async function openCamera(signal: AbortSignal) {
  const stream = await navigator.mediaDevices.getUserMedia(CAMERA);
  const stop = () => {
    for (const track of stream.getTracks()) track.stop();
  };
  if (signal.aborted) stop();
  signal.addEventListener('abort', stop);
  return stream;
}

/** The time of the next picture that the camera has taken. */
const nextPicture = (video: HTMLVideoElement) =>
  new Promise<number>((resolve) => {
    if ('requestVideoFrameCallback' in video) video.requestVideoFrameCallback((now) => resolve(now));
    else requestAnimationFrame(resolve);
  });

/** From 0 to 1. Reading a picture back is slow, so that a tiny copy is read, and not each time. */
function createBrightnessMeter() {
  const copy = document.createElement('canvas');
  copy.width = 8;
  copy.height = 8;
  const context = copy.getContext('2d', { willReadFrequently: true });
  let brightness = 1;
  let readAt = -Infinity;
  return (picture: HTMLCanvasElement, now: number) => {
    if (!context || now - readAt < BRIGHTNESS_EVERY_MS) return brightness;
    readAt = now;
    context.drawImage(picture, 0, 0, copy.width, copy.height);
    const { data } = context.getImageData(0, 0, copy.width, copy.height);
    let sum = 0;
    for (let index = 0; index < data.length; index += 4) {
      sum += 0.3 * (data[index] ?? 0) + 0.59 * (data[index + 1] ?? 0) + 0.11 * (data[index + 2] ?? 0);
    }
    brightness = sum / (255 * (data.length / 4));
    return brightness;
  };
}
