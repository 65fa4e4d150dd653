import { use, useEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { ChartContext, type PlacedElement } from './ChartContext';
import type { MapMarkerProps } from './mapModel';

export function MapMarker({ place, anchor = 'center', children }: MapMarkerProps) {
  const placeElement = use(ChartContext);
  const [element] = useState(() => {
    const created = document.createElement('div');
    // A touch on the marker is none on the map below it.
    created.addEventListener('click', (event) => event.stopPropagation());
    return created;
  });
  const placed = useRef<PlacedElement>(null);
  const first = useRef(place);
  useEffect(() => {
    placed.current = placeElement?.(element, first.current, anchor) ?? null;
    return () => placed.current?.remove();
  }, [anchor, element, placeElement]);
  useEffect(() => {
    first.current = place;
    placed.current?.moveTo(place);
  }, [place]);
  return createPortal(children, element);
}
