import type { MeasurementSystem } from '../units/MeasurementSystem.ts';
import type { RouteTurn } from './detectTurns.ts';
import { FOOT_M } from '../units/feet.ts';
import { METRES_PER_MILE } from '../units/mile.ts';

type Style = 'short' | 'spoken';

/** "200 m", or "200 metres" as it is said. */
export function formatGuidanceDistance(
  metres: number,
  units: MeasurementSystem,
  style: Style = 'short',
): string {
  const distance = Math.max(0, metres);
  const isImperial = units === 'imperial';
  const isNear = isImperial ? distance < METRES_PER_MILE / 10 : distance < 1000;
  if (isNear) {
    const [value, step] = isImperial ? [distance / FOOT_M, 50] : [distance, 10];
    const rounded = Math.max(step, Math.round(value / step) * step);
    const unit = isImperial ? { short: 'ft', spoken: 'feet' } : { short: 'm', spoken: 'metres' };
    return `${rounded} ${unit[style]}`;
  }
  const tenths = Math.round((distance / (isImperial ? METRES_PER_MILE : 1000)) * 10);
  const number = (tenths / 10).toFixed(1);
  const name = isImperial ? 'mile' : 'kilometre';
  const spoken = number === '1.0' ? name : `${name}s`;
  return `${number} ${style === 'spoken' ? spoken : isImperial ? 'mi' : 'km'}`;
}

export interface RejoinHint {
  distanceM: number;
  alongM: number;
  bearingDeg: number;
  /** Null while nobody knows where the person is heading. */
  relative: 'ahead' | 'behind' | 'left' | 'right' | null;
}

const COMPASS = ['north', 'northeast', 'east', 'southeast', 'south', 'southwest', 'west', 'northwest'];

/** Tells somebody who has left their route where it is. */
export function rejoinPhrase(
  { distanceM, bearingDeg, relative }: RejoinHint,
  units: MeasurementSystem,
  style: Style = 'spoken',
): string {
  const distance = formatGuidanceDistance(distanceM, units, style);
  const start = style === 'short' ? 'Route' : 'Route is';
  return `${start} ${distance} ${directionWords(relative, bearingDeg)}`;
}

function directionWords(relative: RejoinHint['relative'], bearingDeg: number): string {
  switch (relative) {
    case 'ahead':
      return 'ahead';
    case 'behind':
      return 'behind you';
    case 'left':
    case 'right':
      return `to your ${relative}`;
    case null: {
      const eighth = Math.round((((bearingDeg % 360) + 360) % 360) / 45) % 8;
      return `to the ${COMPASS[eighth]}`;
    }
  }
}

const INSTRUCTIONS = { slight: 'bear', turn: 'turn', sharp: 'make a sharp' } as const;

const instructionFor = ({ severity, direction }: RouteTurn) => `${INSTRUCTIONS[severity]} ${direction}`;

export function turnNowText(turn: RouteTurn): string {
  const instruction = instructionFor(turn);
  return `${instruction.charAt(0).toUpperCase()}${instruction.slice(1)} now`;
}

export const turnSoonText = (turn: RouteTurn, metres: number, units: MeasurementSystem): string =>
  `In ${formatGuidanceDistance(metres, units, 'spoken')}, ${instructionFor(turn)}`;
