import { BIRD_RADIUS, BIRD_X } from '@corvanta/shared/src/games/pushups/flappyCourse';

/** How the course lies on the screen. */
export interface StageGeometry {
  width: number;
  height: number;
  /** Where the sky ends. */
  groundY: number;
  /** Pixels for each unit of the course. */
  unit: number;
  birdX: number;
  /** The bird's diameter. */
  birdSize: number;
}

const GROUND_SHARE = 0.09;

export function toStageGeometry(width: number, height: number): StageGeometry {
  const groundY = Math.round(height * (1 - GROUND_SHARE));
  const radius = BIRD_RADIUS.altitude * groundY;
  return {
    width,
    height,
    groundY,
    unit: radius / BIRD_RADIUS.distance, // so that the bird is as round as it is for the pipes
    birdX: BIRD_X * width,
    birdSize: 2 * radius,
  };
}

export const toStageY = ({ groundY }: StageGeometry, altitude: number): number => {
  'worklet';
  return groundY * (1 - altitude);
};
