import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import { createContext } from 'react';
import type { MapMarkerProps } from './mapModel';

export interface PlacedElement {
  moveTo: (place: LngLat) => void;
  remove: () => void;
}

/** Puts an element on the map that lies around. Null until the map is there. */
export type PlaceElement = (
  element: HTMLElement,
  place: LngLat,
  anchor: NonNullable<MapMarkerProps['anchor']>,
) => PlacedElement;

export const ChartContext = createContext<PlaceElement | null>(null);
