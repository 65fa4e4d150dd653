import { Circle, G, Path, Rect } from 'react-native-svg';
import type { DrawingProps } from './DrawingProps';
import { Art } from './Art';

const RAYS = 18;

/** Rays that leave from the middle of their layer. */
export function Sunburst(props: DrawingProps) {
  const { rect, fill } = props.layer;
  const [x, y] = [rect.width / 2, rect.height / 2];
  const reach = Math.hypot(x, y);
  const at = (turn: number) => {
    const angle = (turn / RAYS) * 2 * Math.PI - Math.PI / 2;
    return `${(x + Math.cos(angle) * reach).toFixed(1)} ${(y + Math.sin(angle) * reach).toFixed(1)}`;
  };
  const rays = Array.from({ length: RAYS }, (_, ray) => `M${x} ${y}L${at(ray - 0.25)}L${at(ray + 0.25)}Z`);
  return (
    <Art {...props}>
      <Path d={rays.join('')} fill={fill} />
    </Art>
  );
}

/** A disc with two rings around it, as large as its layer. */
export function Disc(props: DrawingProps) {
  const { rect, fill, stroke } = props.layer;
  const radius = rect.width / 2;
  return (
    <Art {...props}>
      <Circle cx={radius} cy={radius} r={radius} fill={stroke} />
      <Circle cx={radius} cy={radius} r={radius - 16} fill={fill} />
      <Circle cx={radius} cy={radius} r={radius - 28} fill={stroke} />
      <Circle cx={radius} cy={radius} r={radius - 34} fill={fill} />
    </Art>
  );
}

/** A ribbon with swallow tails. */
export function Ribbon(props: DrawingProps) {
  const { rect, fill, stroke } = props.layer;
  const { width, height } = rect;
  const tail = height * 0.9;
  const drop = height * 0.22;
  const left = `M0 ${drop}H${tail + 30}V${height}H0L${tail * 0.42} ${(height + drop) / 2}Z`;
  return (
    <Art {...props}>
      <Path d={left} fill={stroke} />
      <G transform={`translate(${width} 0) scale(-1 1)`}>
        <Path d={left} fill={stroke} />
      </G>
      <Rect x={tail * 0.7} width={width - 1.4 * tail} height={height - drop} fill={fill} />
    </Art>
  );
}
