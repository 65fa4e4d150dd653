import type { GeoJSONSource, LayerSpecification, Map as Chart } from 'maplibre-gl';
import type { MapSource } from './mapModel';

/** Brings what is drawn on a map up to date. Layers stay as they are while only their shapes change. */
export function drawSources(chart: Chart, drawn: readonly MapSource[], wanted: readonly MapSource[]) {
  if (toLook(drawn) === toLook(wanted)) {
    wanted.forEach(({ id, data }, index) => {
      if (data !== drawn[index]?.data)
        void chart.getSource<GeoJSONSource>(id)?.setData(data as GeoJSON.GeoJSON);
    });
    return;
  }
  for (const { id, layers } of drawn) {
    layers.forEach((layer) => chart.removeLayer(layer.id));
    chart.removeSource(id);
  }
  for (const { id, data, layers } of wanted) {
    chart.addSource(id, { type: 'geojson', data: data as GeoJSON.GeoJSON });
    layers.forEach((layer) => chart.addLayer({ ...layer, source: id } as LayerSpecification));
  }
}

const toLook = (sources: readonly MapSource[]) =>
  JSON.stringify(sources.map(({ id, layers }) => [id, layers]));
