export type LngLat = [longitude: number, latitude: number];

export type Geometry =
  | { type: 'Point'; coordinates: LngLat }
  | { type: 'LineString'; coordinates: LngLat[] }
  | { type: 'MultiLineString'; coordinates: LngLat[][] }
  | { type: 'Polygon'; coordinates: LngLat[][] };

export interface Feature<Shape extends Geometry = Geometry> {
  type: 'Feature';
  properties: Record<string, unknown>;
  geometry: Shape;
}

export interface FeatureCollection<Shape extends Geometry = Geometry> {
  type: 'FeatureCollection';
  features: Feature<Shape>[];
}
