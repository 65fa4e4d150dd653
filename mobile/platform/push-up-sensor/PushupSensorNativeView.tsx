import type { TrackingTechniqueId } from '@corvanta/shared/src/games/pushups/trackingTechniques';
import { memo, type RefObject, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { type CameraRef, type Point, useCameraPermission } from 'react-native-vision-camera';
import { Camera, type Face } from 'react-native-vision-camera-face-detector';
import type { PushupSensorProps } from './pushupSensorProps';

const BRIGHTNESS_EVERY_MS = 500;
/** A camera that takes 1/15 of a second at its highest sensitivity hardly sees a face. */
const DARK_EXPOSURE = { seconds: 1 / 15, shareOfMostIso: 0.8 };
/** Eyes stand closer together than a face is wide. */
const EYES_TO_FACE = 2.4;

/** Looks at whoever is above the phone, and shows them as a mirror does. Its pictures are kept nowhere. */
export function PushupSensorNativeView({ mode, ...handlers }: PushupSensorProps) {
  const { hasPermission, requestPermission } = useCameraPermission();
  const latest = useRef({ requestPermission, ...handlers });
  useEffect(() => {
    latest.current = { requestPermission, ...handlers };
  });
  useEffect(() => {
    if (hasPermission) return;
    const { requestPermission: ask, onFailed: fail } = latest.current;
    ask().then((isGranted) => !isGranted && fail(), fail);
  }, [hasPermission]);
  return hasPermission ? <FaceCamera mode={mode} handlers={latest} /> : null;
}

interface FaceCameraProps extends Pick<PushupSensorProps, 'mode'> {
  handlers: Readonly<RefObject<Omit<PushupSensorProps, 'mode'>>>;
}

/** The library starts its camera anew with each drawing. */
const FaceCamera = memo(function FaceCamera({ mode, handlers }: FaceCameraProps) {
  const camera = useRef<CameraRef | null>(null);
  const brightness = useRef(1);
  useEffect(() => {
    const timer = setInterval(() => {
      brightness.current = estimateBrightness(camera.current);
    }, BRIGHTNESS_EVERY_MS);
    return () => clearInterval(timer);
  }, []);
  const isLab = mode === 'lab';
  const take = (faces: Face[]) => {
    const frame = { ts: performance.now(), brightness: brightness.current };
    const face = faces.toSorted((a, b) => b.bounds.height - a.bounds.height)[0];
    handlers.current.onFrame(face ? { ...frame, ...readFace(face, isLab) } : { ...frame, face: false });
  };
  return (
    <Camera
      ref={camera}
      style={StyleSheet.absoluteFill}
      device="front"
      isActive
      performanceMode="fast"
      runLandmarks={isLab}
      runContours={isLab}
      onFacesDetected={take}
      onError={() => handlers.current.onFailed()}
    />
  );
});

function readFace(face: Face, isLab: boolean) {
  const { bounds, frameWidth, frameHeight } = face;
  const shorter = Math.min(frameWidth, frameHeight);
  const size = bounds.height / shorter;
  return {
    face: true,
    size,
    cx: 1 - (bounds.x + bounds.width / 2) / frameWidth,
    cy: (bounds.y + bounds.height / 2) / frameHeight,
    ...(isLab && { lab: { box: size, ...measureFeatures(face, shorter) } }),
  };
}

function measureFeatures({ landmarks, contours, yawAngle }: Face, shorter: number) {
  const turned = Math.max(0.3, Math.cos((yawAngle * Math.PI) / 180));
  const measured: Partial<Record<TrackingTechniqueId, number>> = {
    ipd: (spanOf([landmarks?.LEFT_EYE, landmarks?.RIGHT_EYE]) * EYES_TO_FACE) / shorter / turned,
    eyeSpan: spanOf([...(contours?.LEFT_EYE ?? []), ...(contours?.RIGHT_EYE ?? [])]) / shorter,
    oval: spanOf(contours?.FACE ?? []) / shorter,
  };
  return measured;
}

/** The longest way between any two of the points. */
function spanOf(points: readonly (Point | undefined)[]) {
  const known = points.filter((point) => point !== undefined);
  return Math.max(0, ...known.flatMap((a) => known.map((b) => Math.hypot(a.x - b.x, a.y - b.y))));
}

/** The face finder keeps its pictures to itself, but the camera tells how hard it is for it to see anything. */
function estimateBrightness(camera: CameraRef | null) {
  const { exposureDuration = 0, iso = 0, maxISO = 0 } = camera?.controller ?? {};
  const isDark = exposureDuration >= DARK_EXPOSURE.seconds && iso >= DARK_EXPOSURE.shareOfMostIso * maxISO;
  return maxISO > 0 && isDark ? 0 : 1;
}
