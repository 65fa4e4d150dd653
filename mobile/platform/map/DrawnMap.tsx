import {
  Camera,
  type CameraRef,
  GeoJSONSource,
  Layer,
  type LayerProps,
  Map,
} from '@maplibre/maplibre-react-native';
import { type ComponentProps, useImperativeHandle, useMemo, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { MapFrame, MapProps } from './mapModel';
import { toMapStyle } from './mapStyle';
import { isServedMap } from './servedStyle';

export function DrawnMap({
  ref,
  label,
  colors,
  initialFrame,
  sources = [],
  isStill = false,
  onPress,
  onMoved,
  children,
}: MapProps) {
  const camera = useRef<CameraRef>(null);
  useImperativeHandle(
    ref,
    () => ({ show: (frame, duration = 0) => void camera.current?.setStop({ ...toStop(frame), duration }) }),
    [],
  );
  const { land, water, borders } = colors;
  const style = useMemo(() => toMapStyle({ land, water, borders }), [borders, land, water]);
  return (
    <Map
      accessibilityLabel={label}
      style={StyleSheet.absoluteFill}
      pointerEvents={isStill ? 'none' : 'auto'}
      mapStyle={style as ComponentProps<typeof Map>['mapStyle']} // the phone's types are of an older version
      // A surface is drawn above everything else, and ignores what its parents do.
      androidView="texture"
      attribution={isServedMap}
      logo={false}
      compass={false}
      touchPitch={false}
      {...(onPress && { onPress: ({ nativeEvent }) => onPress(nativeEvent.lngLat) })}
      {...(onMoved && {
        onRegionDidChange: ({ nativeEvent: { center, zoom, bounds, userInteraction } }) =>
          onMoved({ center, zoom, bounds, isByHand: userInteraction }),
      })}
    >
      <Camera ref={camera} initialViewState={toStop(initialFrame)} />
      {sources.map(({ id, data, layers }) => (
        <GeoJSONSource key={id} id={id} data={data}>
          {layers.map((layer) => (
            <Layer key={layer.id} {...(layer as LayerProps)} />
          ))}
        </GeoJSONSource>
      ))}
      {children}
    </Map>
  );
}

const toStop = (frame: MapFrame) =>
  'center' in frame
    ? { center: frame.center, zoom: frame.zoom }
    : { bounds: frame.bounds, ...(frame.padding && { padding: frame.padding }) };
