/*
 * Words the short facts shown about a route, with its figures in the measurement system that is
 * asked for. Each fact is made on its own, and null stands for one that is unknown or not worth
 * telling. The nulls are dropped last, so the order stays fixed while the length of the list
 * varies.
 */
import { activityDisplayLabel } from '../activityTypes.ts';
import { type Phrase, phrase } from '../../localization/phrase.ts';
import { distanceValue } from '../runFigures.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { sourceTypeLabel, surfaceLabel } from './routeFilters.ts';
import type { SavedRoute } from './SavedRoute.ts';
import { FOOT_M } from '../../units/feet.ts';

export function routeDistance(metres: number, system: MeasurementSystem): Phrase {
  // One decimal stays even if it is zero, so a value of 5 reads 5.0.
  const distance = distanceValue(metres, system).toFixed(1);
  return system === 'imperial'
    ? phrase('{distance} mi', { distance })
    : phrase('{distance} km', { distance });
}

/**
 * Rounding comes after the conversion: 100 metres read as 328 ft.
 */
const routeClimb = (metres: number, system: MeasurementSystem): Phrase =>
  system === 'imperial'
    ? phrase('{climb} ft up', { climb: Math.round(metres / FOOT_M) })
    : phrase('{climb} m up', { climb: Math.round(metres) });

type Facts = Pick<
  SavedRoute,
  'activityType' | 'distanceMeters' | 'elevationGainMeters' | 'isPublic' | 'sourceType' | 'surface'
>;

/** What to expect of a route, the most telling first. */
export function routeFacts(route: Facts, system: MeasurementSystem): Phrase[] {
  const { activityType, distanceMeters, elevationGainMeters, isPublic, sourceType, surface } = route;
  const facts = [
    activityDisplayLabel(activityType),
    routeDistance(distanceMeters, system),
    elevationGainMeters === null ? null : routeClimb(elevationGainMeters, system),
    surfaceLabel(surface),
    // Of a route that somebody else shares, it says nothing worth knowing.
    isPublic ? null : sourceTypeLabel(sourceType),
  ];
  // Only null drops out. A climb of 0 is a known fact and still reads 0 m up.
  return facts.filter((fact) => fact !== null);
}
