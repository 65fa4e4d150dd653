import type { PushupSensorFrame } from '@corvanta/shared/src/games/pushups/trackingTechniques';
import type { Detection } from '@mediapipe/face_detection';

interface Size {
  width: number;
  height: number;
}

/** A head that is turned has its nose aside of the middle between its eyes, by this much of their distance. */
const NOSE_LENGTH = 0.45;
/** Eyes stand closer together than a face is wide. */
const EYES_TO_FACE = 2.4;

/** What a found face tells, in the picture as the preview shows it: mirrored, and cut to the room that there is. */
export function readFace(
  found: Detection | null,
  picture: Size,
  preview: Size,
): Omit<PushupSensorFrame, 'ts'> {
  if (!found) return { face: false };
  const shorter = Math.min(picture.width, picture.height);
  const { xCenter, yCenter, height } = found.boundingBox;
  const scale = Math.max(preview.width / picture.width, preview.height / picture.height) || 1;
  const place = (share: number, length: number, shown: number) =>
    0.5 + (share - 0.5) * (shown > 0 ? (length * scale) / shown : 1);
  const size = (height * picture.height) / shorter;
  return {
    face: true,
    size,
    cx: 1 - place(xCenter, picture.width, preview.width),
    cy: place(yCenter, picture.height, preview.height),
    lab: { box: size, ipd: measureEyes(found, picture) / shorter },
  };
}

function measureEyes({ landmarks }: Detection, { width, height }: Size) {
  const [right, left, nose] = landmarks;
  if (!right || !left || !nose) return 0;
  const [x, y] = [(left.x - right.x) * width, (left.y - right.y) * height];
  const apart = Math.hypot(x, y);
  if (apart === 0) return 0;
  // Along the line through the eyes, so that it doesn't matter how the phone lies.
  const aside =
    ((nose.x * width - ((left.x + right.x) / 2) * width) * x +
      (nose.y * height - ((left.y + right.y) / 2) * height) * y) /
    apart ** 2;
  return apart * Math.hypot(1, aside / NOSE_LENGTH) * EYES_TO_FACE;
}
