/*
 * Words the distances, turns and ways back that guidance shows or speaks. Distances share one
 * formatter with a short and a spoken style. What is shown stays a phrase for translation, while
 * what is spoken is finished English text.
 */
import { inEnglish, type Phrase, phrase } from '../../localization/phrase.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import type { RouteTurn } from './detectTurns.ts';
import { FOOT_M } from '../../units/feet.ts';
import { METRES_PER_MILE } from '../../units/mile.ts';

type Style = 'short' | 'spoken';

/** "200 m", or "200 metres" as it is said. */
export function formatGuidanceDistance(
  metres: number,
  units: MeasurementSystem,
  style: Style = 'short',
): string {
  const distance = Math.max(0, metres);
  const isImperial = units === 'imperial';
  // Feet are used below a tenth of a mile, metres below a kilometre.
  const isNear = isImperial ? distance < METRES_PER_MILE / 10 : distance < 1000;
  if (isNear) {
    const [value, step] = isImperial ? [distance / FOOT_M, 50] : [distance, 10];
    // Never less than one step: 3 m reads "10 m", not "0 m". In feet the steps are 50, so 120
    // becomes 100.
    const rounded = Math.max(step, Math.round(value / step) * step);
    const unit = isImperial ? { short: 'ft', spoken: 'feet' } : { short: 'm', spoken: 'metres' };
    return `${rounded} ${unit[style]}`;
  }
  // Rounding comes before the choice of singular or plural: 1040 m gives 10 tenths, so "1.0
  // kilometre".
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

const COMPASS = [
  phrase('to the north'),
  phrase('to the northeast'),
  phrase('to the east'),
  phrase('to the southeast'),
  phrase('to the south'),
  phrase('to the southwest'),
  phrase('to the west'),
  phrase('to the northwest'),
] as const;

const DIRECTIONS = {
  ahead: phrase('ahead', 'route'),
  behind: phrase('behind you'),
  left: phrase('to your left'),
  right: phrase('to your right'),
};

/**
 * Without a heading, left and right mean nothing, so the compass has to do.
 */
function directionOf({ relative, bearingDeg }: RejoinHint): Phrase {
  if (relative) return DIRECTIONS[relative];
  // The bearing is brought into 0 to 360 first, so -90 becomes 270, the west. The last `% 8`
  // closes the circle: 350 / 45 rounds to 8, which is north again.
  return COMPASS[Math.round((((bearingDeg % 360) + 360) % 360) / 45) % 8] ?? COMPASS[0];
}

/** Shows somebody who has left their route where it is. */
export const rejoinPhrase = (hint: RejoinHint, units: MeasurementSystem): Phrase =>
  phrase('Route {distance} {direction}', {
    distance: formatGuidanceDistance(hint.distanceM, units),
    direction: directionOf(hint),
  });

/** The same as it is said. The voice speaks English. */
export const rejoinCue = (hint: RejoinHint, units: MeasurementSystem): string =>
  `Route is ${formatGuidanceDistance(hint.distanceM, units, 'spoken')} ${inEnglish(directionOf(hint))}`;

/**
 * Each fits before "left" or "right": "bear left", "make a sharp right".
 */
const INSTRUCTIONS = { slight: 'bear', turn: 'turn', sharp: 'make a sharp' } as const;

const instructionFor = ({ severity, direction }: RouteTurn) => `${INSTRUCTIONS[severity]} ${direction}`;

/**
 * The instruction opens the sentence here, so it needs a capital; after "In 200 metres," it stays
 * small.
 */
export function turnNowText(turn: RouteTurn): string {
  const instruction = instructionFor(turn);
  return `${instruction.charAt(0).toUpperCase()}${instruction.slice(1)} now`;
}

export const turnSoonText = (turn: RouteTurn, metres: number, units: MeasurementSystem): string =>
  `In ${formatGuidanceDistance(metres, units, 'spoken')}, ${instructionFor(turn)}`;
