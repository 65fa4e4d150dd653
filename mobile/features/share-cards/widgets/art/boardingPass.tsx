import { useId } from 'react';
import { Circle, Defs, Ellipse, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import type { DrawingProps } from './DrawingProps';
import { Art } from './Art';
import { useSportGlyph } from './Emblem';

const CLOUDS = [
  { x: 210, y: 330, size: 1 },
  { x: 860, y: 210, size: 0.72 },
  { x: 700, y: 620, size: 1.25 },
  { x: 120, y: 760, size: 0.8 },
];

/** What is seen from a seat at the window. */
export function Sky(props: DrawingProps) {
  const id = useId();
  const { width, height } = props.layer.rect;
  return (
    <Art {...props}>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="#1B62B5" />
          <Stop offset="0.45" stopColor="#6DB6EE" />
          <Stop offset="0.75" stopColor="#FFE2C4" />
          <Stop offset="1" stopColor="#FFB37E" />
        </LinearGradient>
      </Defs>
      <Rect width={width} height={height} fill={`url(#${id})`} />
      <Circle cx={790} cy={height * 0.42} r={104} fill="#FFF6DF" />
      {CLOUDS.map(({ x, y, size }) => (
        <Path
          key={x}
          d="M-150 40a46 46 0 0 1 18-88a74 74 0 0 1 138-34a60 60 0 0 1 100 46a40 40 0 0 1 24 76Z"
          fill="#FFFFFF"
          fillOpacity={0.9}
          transform={`translate(${x} ${y}) scale(${size})`}
        />
      ))}
    </Art>
  );
}

const CORNER = 44;
const NOTCH = 26;
const BAND = 124;
/** A ticket with a coloured head and a stub. Its measure is the height of the stub. */
export function Ticket(props: DrawingProps) {
  const { rect, fill, stroke, measure: stub = 300 } = props.layer;
  const { width, height } = rect;
  const tear = height - stub;
  const half = `V${tear - NOTCH}a${NOTCH} ${NOTCH} 0 0 0 0 ${2 * NOTCH}V${height - CORNER}a${CORNER} ${CORNER} 0 0 1 ${-CORNER} ${CORNER}H${CORNER}a${CORNER} ${CORNER} 0 0 1 ${-CORNER} ${-CORNER}V${tear + NOTCH}a${NOTCH} ${NOTCH} 0 0 0 0 ${-2 * NOTCH}`;
  const outline = `M${CORNER} 0H${width - CORNER}a${CORNER} ${CORNER} 0 0 1 ${CORNER} ${CORNER}${half}V${CORNER}a${CORNER} ${CORNER} 0 0 1 ${CORNER} ${-CORNER}Z`;
  const head = `M${CORNER} 0H${width - CORNER}a${CORNER} ${CORNER} 0 0 1 ${CORNER} ${CORNER}V${BAND}H0V${CORNER}a${CORNER} ${CORNER} 0 0 1 ${CORNER} ${-CORNER}Z`;
  return (
    <Art {...props}>
      <Path d={outline} fill={fill} />
      <Path d={head} fill={stroke} />
      <Path
        d={`M${NOTCH + 22} ${tear}H${width - NOTCH - 22}`}
        stroke="#14213D"
        strokeOpacity={0.28}
        strokeWidth={5}
        strokeLinecap="round"
        strokeDasharray="0.1 17"
      />
    </Art>
  );
}

/** The way from start to finish, with the sport's sign where planes have a plane. */
export function Flight(props: DrawingProps) {
  const { rect, stroke } = props.layer;
  const { width, height } = rect;
  const glyph = useSportGlyph();
  const size = 84;
  const [middle, ground] = [width / 2, height - 14];
  return (
    <Art {...props}>
      <Path
        d={`M14 ${ground}Q${middle} ${-height * 0.36} ${width - 14} ${ground}`}
        fill="none"
        stroke={stroke}
        strokeWidth={5}
        strokeLinecap="round"
        strokeDasharray="0.1 14"
      />
      <Circle cx={14} cy={ground} r={11} fill={stroke} />
      <Circle cx={width - 14} cy={ground} r={11} fill={stroke} />
      <Ellipse cx={middle} cy={height * 0.36} rx={62} ry={50} fill="#FBF7EE" />
      <Path
        d={glyph}
        fill={stroke}
        transform={`translate(${middle - size / 2} ${height * 0.36 - size / 2}) scale(${size / 24})`}
      />
    </Art>
  );
}
