import { Marker } from '@maplibre/maplibre-react-native';
import type { MapMarkerProps } from './mapModel';

/** Something drawn at a place of the map, upright and in its own size however far the map is. */
export const MapMarker = ({ place, anchor = 'center', children }: MapMarkerProps) => (
  <Marker lngLat={place} anchor={anchor}>
    <>{children}</>
  </Marker>
);
