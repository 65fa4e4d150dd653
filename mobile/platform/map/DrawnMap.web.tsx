import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import { Map as Chart, Marker, setWorkerUrl } from 'maplibre-gl';
import { useEffect, useImperativeHandle, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { ChartContext, type PlaceElement } from './ChartContext';
import { drawSources } from './drawSources';
import type { MapFrame, MapProps, MapSource, MapView } from './mapModel';
import { toMapStyle } from './mapStyle';
import { isServedMap } from './servedStyle';
import { WORKER_URL } from './workerUrl';

setWorkerUrl(WORKER_URL);

const NO_SOURCES: MapSource[] = [];

export function DrawnMap(props: MapProps) {
  const { ref, label, colors, sources = NO_SOURCES, children, placeholder } = props;
  const frame = useRef<HTMLDivElement>(null);
  const latest = useRef(props);
  useLayoutEffect(() => {
    latest.current = props;
  });

  const [chart, setChart] = useState<Chart | null>(null);
  const [style, setStyle] = useState(0);
  const [isDrawn, setDrawn] = useState(false);
  useEffect(() => {
    if (!frame.current) return;
    const opened = openChart(frame.current, latest.current);
    if (!opened) return;
    opened.on('click', ({ lngLat }) => latest.current.onPress?.(lngLat.toArray()));
    opened.on('moveend', ({ originalEvent }) =>
      latest.current.onMoved?.(toView(opened, Boolean(originalEvent))),
    );
    opened.on('style.load', () => setStyle((count) => count + 1));
    void opened.once('load', () => setDrawn(true));
    setChart(opened);
    // A frame with room around it shows more than was asked for.
    latest.current.onMoved?.(toView(opened, false));
    return () => {
      setChart(null);
      opened.remove();
    };
  }, []);

  useImperativeHandle(
    ref,
    () => ({
      show: (next, duration = 0) => {
        if ('center' in next) chart?.easeTo({ ...next, duration });
        else chart?.fitBounds(next.bounds, { ...(next.padding && { padding: next.padding }), duration });
      },
    }),
    [chart],
  );

  // A new style begins without anything of ours.
  const drawn = useRef<{ style: number; sources: MapSource[] }>({ style: 0, sources: NO_SOURCES });
  useEffect(() => {
    if (!chart || style === 0) return;
    drawSources(chart, drawn.current.style === style ? drawn.current.sources : NO_SOURCES, sources);
    drawn.current = { style, sources };
  }, [chart, sources, style]);

  const { land, water, borders } = colors;
  const isFirst = useRef(true);
  useEffect(() => {
    if (!isFirst.current) chart?.setStyle(toMapStyle({ land, water, borders }), { diff: false });
    isFirst.current = !chart;
  }, [borders, chart, land, water]);

  const place = useMemo(() => chart && toPlaceElement(chart), [chart]);
  return (
    <>
      <style href="map" precedence="low">
        {SHEET}
      </style>
      <div ref={frame} role="img" aria-label={label} style={{ position: 'absolute', inset: 0 }} />
      {!isDrawn && placeholder}
      <ChartContext value={place}>{children}</ChartContext>
    </>
  );
}

/** Null in a browser that can't draw maps: the ground stays empty. */
function openChart(
  container: HTMLElement,
  { colors, initialFrame, isStill = false }: MapProps,
): Chart | null {
  try {
    return new Chart({
      container,
      style: toMapStyle(colors),
      ...toStart(initialFrame),
      interactive: !isStill,
      maxPitch: 0,
      attributionControl: isServedMap ? { compact: false } : false,
    });
  } catch {
    return null;
  }
}

function toStart(frame: MapFrame) {
  if ('center' in frame) return frame;
  return { bounds: frame.bounds, ...(frame.padding && { fitBoundsOptions: { padding: frame.padding } }) };
}

function toView(chart: Chart, isByHand: boolean): MapView {
  const [[west, south], [east, north]] = chart.getBounds().toArray();
  const center = chart.getCenter().toArray();
  return { center, zoom: chart.getZoom(), bounds: [west, south, east, north], isByHand };
}

const toPlaceElement =
  (chart: Chart): PlaceElement =>
  (element, place, anchor) => {
    const marker = new Marker({ element, anchor }).setLngLat(place).addTo(chart);
    return { moveTo: (next: LngLat) => void marker.setLngLat(next), remove: () => void marker.remove() };
  };

/** The few rules of the library's own style sheet that are needed here. */
const SHEET = `
.maplibregl-map { overflow: hidden }
.maplibregl-canvas, .maplibregl-marker { position: absolute; top: 0; left: 0 }
.maplibregl-interactive { cursor: grab; touch-action: none; user-select: none }
.maplibregl-ctrl-bottom-right { position: absolute; right: 0; bottom: 0; padding: 0 5px; font: 11px sans-serif;
  color: #000; background: #ffffffb0 }`;
