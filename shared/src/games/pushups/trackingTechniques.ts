/** What the camera tells of one picture. The picture itself never leaves the sensor. */
export interface PushupSensorFrame {
  /** Milliseconds on the sensor's clock. */
  ts: number;
  /** From 0, black, to 1, white. */
  brightness?: number;
  face: boolean;
  /** Of the face, in parts of the picture's shorter edge. It grows as the face comes nearer. */
  size?: number;
  /** The middle of the face, from 0 to 1, as the preview shows it. */
  cx?: number;
  cy?: number;
  /** What other techniques measure, by their id. */
  lab?: Partial<Record<TrackingTechniqueId, number>>;
}

export type PushupSensorMode = 'standard' | 'depth' | 'lab' | 'arkit';

export interface TrackingTechnique {
  id: TrackingTechniqueId;
  name: string;
  how: string;
  unit: 'proximity' | 'meters';
  mode: PushupSensorMode;
}

export type TrackingTechniqueId =
  | 'box'
  | 'ipd'
  | 'eyeSpan'
  | 'oval'
  | 'depthNear'
  | 'depthBody'
  | 'depthFace'
  | 'ar';

const BOX: TrackingTechnique = {
  id: 'box',
  name: 'Face box',
  how: 'Size of the detected face box. What the games use today.',
  unit: 'proximity',
  mode: 'lab',
};

export const TRACKING_TECHNIQUES: readonly TrackingTechnique[] = [
  BOX,
  {
    id: 'ipd',
    name: 'Pupil distance',
    how: 'Distance between the pupils, corrected for head turn.',
    unit: 'proximity',
    mode: 'lab',
  },
  {
    id: 'eyeSpan',
    name: 'Eye span',
    how: 'Corner to corner across both eyes.',
    unit: 'proximity',
    mode: 'lab',
  },
  {
    id: 'oval',
    name: 'Face outline',
    how: 'Widest span of the 36-point face contour.',
    unit: 'proximity',
    mode: 'lab',
  },
  {
    id: 'depthNear',
    name: 'TrueDepth nearest',
    how: 'Depth camera: nearest surface over the phone, in mm.',
    unit: 'meters',
    mode: 'lab',
  },
  {
    id: 'depthBody',
    name: 'TrueDepth body',
    how: 'Depth camera: middle of everything over the phone. Nods barely move it.',
    unit: 'meters',
    mode: 'lab',
  },
  {
    id: 'depthFace',
    name: 'TrueDepth face',
    how: 'Depth camera: median depth inside the face, in mm.',
    unit: 'meters',
    mode: 'lab',
  },
  {
    id: 'ar',
    name: 'ARKit head',
    how: 'ARKit face tracking: the head’s 3D position, in mm.',
    unit: 'meters',
    mode: 'arkit',
  },
];

/** Where a head over the phone can be, in metres. */
export const PLAUSIBLE_HEAD_M = [0.05, 1.2] as const;

const find = (id: unknown) => TRACKING_TECHNIQUES.find((technique) => technique.id === id);

export const trackingTechnique = (id: string): TrackingTechnique => find(id) ?? BOX;

/** The games need less of the sensor than the comparison of techniques does. */
export function sensorModeFor(id: string): PushupSensorMode {
  if (id === 'box') return 'standard';
  return id === 'depthBody' ? 'depth' : trackingTechnique(id).mode;
}

/** How near the head is: a positive number that grows as it comes nearer, or null when it can't be told. */
export function techniqueProximity({ lab, face, size }: PushupSensorFrame, id: string): number | null {
  const measured = id === 'box' ? (lab?.box ?? (face ? size : undefined)) : lab?.[id as TrackingTechniqueId];
  if (measured === undefined || !Number.isFinite(measured) || measured <= 0) return null;
  if (trackingTechnique(id).unit !== 'meters') return measured;
  const [nearest, farthest] = PLAUSIBLE_HEAD_M;
  return measured < nearest || measured > farthest ? null : 0.1 / measured;
}
