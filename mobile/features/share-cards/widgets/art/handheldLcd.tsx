import { useId } from 'react';
import { Circle, Defs, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import type { DrawingProps } from './DrawingProps';
import { Art } from './Art';

const CROSS =
  'M-34-130H34a14 14 0 0 1 14 14V-48H116a14 14 0 0 1 14 14V34a14 14 0 0 1-14 14H48V116a14 14 0 0 1-14 14H-34a14 14 0 0 1-14-14V48H-116a14 14 0 0 1-14-14V-34a14 14 0 0 1 14-14H-48V-116a14 14 0 0 1 14-14Z';
const BUTTONS = [
  { x: 716, y: 1688, top: '#F5F1E6', side: '#B9B29C' },
  { x: 896, y: 1584, top: '#16A69A', side: '#0B5F58' },
];
const HOLES = Array.from({ length: 15 }, (_, index) => ({
  x: 850 + (index % 5) * 30,
  y: 1760 + Math.floor(index / 5) * 30,
}));

/** A console for the pocket, all but what its screen shows. */
export function Handheld(props: DrawingProps) {
  const id = useId();
  const [body, frame, key] = [`${id}-body`, `${id}-frame`, `${id}-key`];
  return (
    <Art {...props}>
      <Defs>
        <LinearGradient id={body} x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor="#FFC94A" />
          <Stop offset="0.5" stopColor="#FFB11F" />
          <Stop offset="1" stopColor="#EE8E0B" />
        </LinearGradient>
        <LinearGradient id={frame} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="#33363F" />
          <Stop offset="1" stopColor="#1E2027" />
        </LinearGradient>
        <LinearGradient id={key} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="#4A4E5A" />
          <Stop offset="1" stopColor="#23252D" />
        </LinearGradient>
      </Defs>
      <Rect width={1080} height={1920} fill="#123F3B" />
      <Rect x={20} y={20} width={1040} height={1880} rx={104} fill="#A85F02" />
      <Rect x={20} y={14} width={1040} height={1872} rx={104} fill={`url(#${body})`} />
      <Path d="M110 26H970" stroke="#FFFFFF" strokeOpacity={0.55} strokeWidth={6} strokeLinecap="round" />
      <Rect x={62} y={66} width={956} height={1284} rx={64} fill={`url(#${frame})`} />
      <Path d="M126 118H330M750 118H954" stroke="#FFC94A" strokeWidth={8} strokeLinecap="round" />
      {/* The cross. */}
      <Circle cx={250} cy={1630} r={168} fill="#E48A0A" />
      <Path d={CROSS} fill="#000000" fillOpacity={0.25} transform="translate(250 1642)" />
      <Path d={CROSS} fill={`url(#${key})`} transform="translate(250 1630)" />
      <Circle cx={250} cy={1630} r={26} fill="#1B1D24" />
      {/* The two buttons. */}
      {BUTTONS.map(({ x, y, top, side }) => (
        <G key={x}>
          <Circle cx={x} cy={y} r={90} fill="#E48A0A" />
          <Circle cx={x} cy={y + 10} r={72} fill={side} />
          <Circle cx={x} cy={y} r={72} fill={top} />
          <Path
            d={`M${x - 44} ${y - 20}a50 50 0 0 1 62-28`}
            fill="none"
            stroke="#FFFFFF"
            strokeOpacity={0.6}
            strokeWidth={10}
            strokeLinecap="round"
          />
        </G>
      ))}
      {[462, 556].map((x) => (
        <Rect key={x} x={x} y={1802} width={76} height={26} rx={13} fill="#33363F" />
      ))}
      {HOLES.map(({ x, y }) => (
        <Circle key={`${x}-${y}`} cx={x} cy={y} r={7} fill="#9C5A02" />
      ))}
    </Art>
  );
}

const CELL = 6;

/** The grid between the cells of an old screen, and its shadow at the edge. */
export function LcdGrid(props: DrawingProps) {
  const { width, height } = props.layer.rect;
  const across = Array.from(
    { length: Math.floor(height / CELL) },
    (_, index) => `M0 ${index * CELL}H${width}`,
  );
  const down = Array.from({ length: Math.floor(width / CELL) }, (_, index) => `M${index * CELL} 0V${height}`);
  return (
    <Art {...props}>
      <Path d={across.join('') + down.join('')} stroke="#C6D39A" strokeOpacity={0.22} strokeWidth={1.4} />
      <Path d={`M0 0H${width}V16H16V${height}H0Z`} fill="#243010" fillOpacity={0.28} />
    </Art>
  );
}

/** Hills and clouds in four shades, where there is no photo. */
export const LcdLandscape = (props: DrawingProps) => {
  const { width, height } = props.layer.rect;
  const step = 30;
  const ridge = (base: number, swing: number, phase: number) =>
    Array.from({ length: Math.ceil(width / step) }, (_, index) => {
      const y = base + Math.round((Math.sin(index / 3.2 + phase) * swing) / step) * step;
      return `V${y}H${(index + 1) * step}`;
    }).join('');
  return (
    <Art {...props}>
      <Rect width={width} height={height} fill="#B9C98A" />
      <Path d={`M0 ${height}${ridge(height * 0.74, 90, 0)}V${height}Z`} fill="#8DA35A" />
      <Path d={`M0 ${height}${ridge(height * 0.88, 40, 2)}V${height}Z`} fill="#55703A" />
    </Art>
  );
};
