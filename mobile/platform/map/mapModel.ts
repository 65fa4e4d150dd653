import type { Feature, FeatureCollection, LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import type { ReactNode, Ref } from 'react';

/** A part of the world: around a place, or all that lies between its western, southern, eastern and northern ends. */
export type MapFrame =
  | { center: LngLat; zoom: number }
  | { bounds: [west: number, south: number, east: number, north: number]; padding?: MapPadding };

export interface MapPadding {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

/** Shapes, and the layers in which they are drawn, the lowest first. */
export interface MapSource {
  id: string;
  data: Feature | FeatureCollection;
  layers: MapLayer[];
}

/** Its paint and layout are those of the MapLibre style specification, expressions included. */
export interface MapLayer {
  id: string;
  type: 'line' | 'circle' | 'fill';
  paint: Record<string, unknown>;
  layout?: Record<string, unknown>;
}

export interface MapColors {
  land: string;
  water: string;
  borders: string;
}

/** A part of the ground, so many points wide and high. */
export interface MapPictureWish {
  center: LngLat;
  zoom: number;
  width: number;
  height: number;
  colors: MapColors;
}

export interface MapView {
  center: LngLat;
  zoom: number;
  bounds: [west: number, south: number, east: number, north: number];
  /** Moved by the person, not by the app. */
  isByHand: boolean;
}

export interface MapHandle {
  /** Takes the map elsewhere, at once unless a time is given. */
  show: (frame: MapFrame, durationMs?: number) => void;
}

export interface MapProps {
  /** Given once the map is there, which takes a moment. */
  ref?: Ref<MapHandle>;
  /** What a screen reader says of it. */
  label: string;
  colors: MapColors;
  initialFrame: MapFrame;
  sources?: MapSource[];
  /** A picture that can't be moved, as on a card. */
  isStill?: boolean;
  onPress?: (place: LngLat) => void;
  /** Told whenever the map has come to rest elsewhere. */
  onMoved?: (view: MapView) => void;
  /** `MapMarker`s. */
  children?: ReactNode;
  /** Stands there until the map is drawn, which takes a connection in the browser. */
  placeholder?: ReactNode;
}

export interface MapMarkerProps {
  place: LngLat;
  /** Which point of the drawing stands on the place. */
  anchor?: 'center' | 'bottom';
  children: ReactNode;
}
