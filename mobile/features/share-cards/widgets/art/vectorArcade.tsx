import { Circle, G, Path, Rect } from 'react-native-svg';
import type { DrawingProps } from './DrawingProps';
import { Art } from './Art';
import { useSportGlyph, useWay } from './Emblem';
import { scatter } from './scatter';

/** A line of light, as a beam draws it. */
const Beam = ({ d, color, width = 5 }: { d: string; color: string; width?: number }) => (
  <G fill="none" stroke={color} strokeLinecap="round" strokeLinejoin="round">
    <Path d={d} strokeOpacity={0.07} strokeWidth={width * 5.4} />
    <Path d={d} strokeOpacity={0.1} strokeWidth={width * 3.8} />
    <Path d={d} strokeOpacity={0.2} strokeWidth={width * 2.3} />
    <Path d={d} strokeWidth={width} />
  </G>
);

const HORIZON = 1240;
const PEAKS = [
  0, 1190, 110, 1105, 210, 1170, 330, 1040, 470, 1180, 560, 1130, 680, 1190, 800, 1060, 930, 1175, 1080, 1100,
];
const STARS = scatter(60).map(({ x, y }, index) => ({
  x: x * 1080,
  y: 40 + y * 1100,
  size: 1.6 + (index % 3),
}));

/** A plain of lines under mountains of lines. */
export function VectorSpace(props: DrawingProps) {
  const points = Array.from({ length: PEAKS.length / 2 }, (_, index) => [
    PEAKS[2 * index] ?? 0,
    PEAKS[2 * index + 1] ?? 0,
  ]);
  const ridge = `M${points.map(([x, y]) => `${x} ${y}`).join('L')}`;
  const slopes = points.map(([x = 0, y = 0], index) =>
    index % 2 ? `M${x} ${y}L${x - 46} ${HORIZON}M${x} ${y}L${x + 62} ${HORIZON}` : '',
  );
  const rows = Array.from({ length: 10 }, (_, index) => `M0 ${HORIZON + 8 * 1.72 ** index}H1080`);
  const columns = Array.from({ length: 19 }, (_, index) => {
    const turn = index - 9;
    return `M${540 + turn * 62} ${HORIZON}L${540 + turn * 420} 1920`;
  });
  return (
    <Art {...props}>
      <Rect width={1080} height={1920} fill="#03040C" />
      {STARS.map(({ x, y, size }) => (
        <Circle key={`${x}-${y}`} cx={x} cy={y} r={size} fill="#9FB7FF" fillOpacity={0.8} />
      ))}
      <Beam d={ridge + slopes.join('')} color="#8C5BFF" width={4} />
      <Beam d={rows.join('') + columns.join('')} color="#1C3C96" width={3} />
      <Beam d={`M0 ${HORIZON}H1080`} color="#FF4FD8" width={5} />
    </Art>
  );
}

/** The way, or the sport's sign, drawn with the beam. */
export function VectorEmblem(props: DrawingProps) {
  const { rect, stroke } = props.layer;
  const way = useWay(rect.width, rect.height, 30);
  const glyph = useSportGlyph();
  const size = Math.min(rect.width, rect.height) / 24;
  if (way) {
    return (
      <Art {...props}>
        <Beam d={way} color={stroke} width={9} />
      </Art>
    );
  }
  return (
    <Art {...props}>
      <G transform={`translate(${rect.width / 2 - 12 * size} ${rect.height / 2 - 12 * size}) scale(${size})`}>
        <Beam d={glyph} color={stroke} width={0.28} />
      </G>
    </Art>
  );
}

/** Corners of light around a picture. */
export function VectorFrame(props: DrawingProps) {
  const { rect, stroke } = props.layer;
  const room = 24;
  const [right, bottom, arm] = [rect.width - room, rect.height - room, 120];
  return (
    <Art {...props}>
      <Beam d={`M${room} ${room}H${right}V${bottom}H${room}Z`} color={stroke} width={3} />
      <Beam
        d={`M${room} ${room + arm}V${room}H${room + arm}M${right - arm} ${room}H${right}V${room + arm}M${right} ${bottom - arm}V${bottom}H${right - arm}M${room + arm} ${bottom}H${room}V${bottom - arm}`}
        color={stroke}
        width={9}
      />
    </Art>
  );
}
