/*
 * Puts a comparison with earlier activities into words: a title, a time and the stretch it covers.
 * Times are plain text, the others phrases that can still be translated.
 */
import { type Phrase, phrase } from '../../localization/phrase.ts';
import { distanceUnitLabel, distanceValue } from '../runFigures.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { clockText } from '../../units/formatDuration.ts';
import type { RouteComparison } from './RouteComparison.ts';

/**
 * A missing or non-finite time becomes a dash, and one below zero counts as zero.
 */
export const routeComparisonTime = (seconds: number | null | undefined): string =>
  seconds == null || !Number.isFinite(seconds) ? '—' : clockText(Math.max(0, Math.round(seconds)));

export function routeComparisonTitle({
  kind,
  isPersonalRecord,
}: Pick<RouteComparison, 'kind' | 'isPersonalRecord'>): Phrase {
  if (kind === 'ROUTE') return isPersonalRecord ? phrase('Route PR') : phrase('Same route');
  return isPersonalRecord ? phrase('Section PR') : phrase('Repeated section');
}

/** "5.00 km" for a whole way, "1.00–2.00 km" for a part of it. */
export function routeComparisonRange(comparison: RouteComparison, system: MeasurementSystem): Phrase {
  // One end for a route, two for a section: joining them below puts in a dash only where there are
  // two, and the unit stands once.
  const ends =
    comparison.kind === 'ROUTE'
      ? [comparison.distanceMeters]
      : [comparison.startDistanceMeters, comparison.endDistanceMeters];
  const texts = ends.map((meters) => distanceValue(meters, system).toFixed(2));
  return phrase('{distance} {unit}', { distance: texts.join('–'), unit: distanceUnitLabel(system) });
}
