import { useId } from 'react';
import { Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import type { DrawingProps } from './DrawingProps';
import { Art } from './Art';
import { Emblem } from './Emblem';
import { View } from 'react-native';

/** Cheap paper that was folded twice. */
export function Newsprint(props: DrawingProps) {
  const id = useId();
  const { rect, fill } = props.layer;
  const { width, height } = rect;
  return (
    <Art {...props}>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="#000000" stopOpacity={0} />
          <Stop offset="0.49" stopColor="#6B5836" stopOpacity={0.13} />
          <Stop offset="0.5" stopColor="#FFFFFF" stopOpacity={0.5} />
          <Stop offset="0.56" stopColor="#FFFFFF" stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Rect width={width} height={height} fill={fill} />
      <Rect y={height / 2 - 160} width={width} height={320} fill={`url(#${id})`} />
    </Art>
  );
}

const LINE_GAP = 9;

/** Where the photo is missing, the paper prints an engraving of the way or the sport. */
export function Engraving(props: DrawingProps) {
  const { layer, scale } = props;
  const { width, height } = layer.rect;
  const lines = Array.from({ length: Math.floor(height / LINE_GAP) }, (_, index) => {
    const y = (index + 0.5) * LINE_GAP;
    const swell = 5 * Math.sin(index / 7);
    return `M0 ${y}Q${width / 4} ${y - swell} ${width / 2} ${y}T${width} ${y}`;
  });
  const inset = { x: width * 0.16, y: height * 0.14 };
  const rect = { x: 0, y: 0, width: width - 2 * inset.x, height: height - 2 * inset.y };
  return (
    <View>
      <Art {...props}>
        <Rect width={width} height={height} fill={layer.fill} />
        <Path d={lines.join('')} stroke={layer.stroke} strokeOpacity={0.5} strokeWidth={2} fill="none" />
      </Art>
      <View style={{ position: 'absolute', left: inset.x * scale, top: inset.y * scale }}>
        <Emblem layer={{ ...layer, rect, stroke: layer.fill, strokeWidth: 46 }} scale={scale} />
      </View>
      <View style={{ position: 'absolute', left: inset.x * scale, top: inset.y * scale }}>
        <Emblem layer={{ ...layer, rect, fill: layer.stroke, strokeWidth: 20 }} scale={scale} />
      </View>
    </View>
  );
}
