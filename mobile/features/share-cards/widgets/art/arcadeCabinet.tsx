import { useId } from 'react';
import { Circle, Defs, Ellipse, G, LinearGradient, Path, RadialGradient, Rect, Stop } from 'react-native-svg';
import type { DrawingProps } from './DrawingProps';
import { Art } from './Art';
import { scatter } from './scatter';

const BUTTONS = [
  { x: 640, y: 1392, color: '#FF3D6E' },
  { x: 752, y: 1360, color: '#FFD23F' },
  { x: 866, y: 1358, color: '#3DDC97' },
  { x: 654, y: 1494, color: '#3DA5FF' },
  { x: 768, y: 1462, color: '#FFFFFF' },
  { x: 884, y: 1460, color: '#FF8A3D' },
];
const HOLES = Array.from({ length: 3 * 34 }, (_, index) => ({
  x: 232 + (index % 34) * 18.7,
  y: 352 + Math.floor(index / 34) * 17,
}));

/** The machine from the front, all but what its lamp and its screen show. */
export function ArcadeCabinet(props: DrawingProps) {
  const id = useId();
  const [room, lamp, side, panel, glass] = [
    `${id}-room`,
    `${id}-lamp`,
    `${id}-side`,
    `${id}-panel`,
    `${id}-glass`,
  ];
  return (
    <Art {...props}>
      <Defs>
        <RadialGradient id={room} cx="0.5" cy="0.34" r="0.8">
          <Stop offset="0" stopColor="#5B2A86" />
          <Stop offset="0.55" stopColor="#2A1147" />
          <Stop offset="1" stopColor="#0D0618" />
        </RadialGradient>
        <LinearGradient id={lamp} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="#FF9F1C" />
          <Stop offset="0.55" stopColor="#FF4D6D" />
          <Stop offset="1" stopColor="#C9184A" />
        </LinearGradient>
        <LinearGradient id={side} x1="0" y1="0" x2="1" y2="0">
          <Stop offset="0" stopColor="#12C2C2" />
          <Stop offset="0.06" stopColor="#0B7A8C" />
          <Stop offset="0.94" stopColor="#0B7A8C" />
          <Stop offset="1" stopColor="#12C2C2" />
        </LinearGradient>
        <LinearGradient id={panel} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="#2B2D42" />
          <Stop offset="1" stopColor="#17182B" />
        </LinearGradient>
        <LinearGradient id={glass} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="#0A0A12" />
          <Stop offset="1" stopColor="#1C1D2E" />
        </LinearGradient>
      </Defs>
      <Rect width={1080} height={1920} fill={`url(#${room})`} />
      {/* The cabinet stands in its own light. */}
      <Path
        d="M44 64H1036V1270L1070 1330V1560L1036 1590V1920H44V1590L10 1560V1330L44 1270Z"
        fill={`url(#${side})`}
      />
      <Path d="M84 92H996V1920H84Z" fill="#121222" />
      {/* The lamp above the screen. */}
      <Rect x={84} y={92} width={912} height={236} rx={10} fill={`url(#${lamp})`} />
      <G fill="#FFFFFF" fillOpacity={0.14}>
        {[150, 330, 510, 690, 870].map((x) => (
          <Path key={x} d={`M${x} 328L${x + 70} 92H${x + 130}L${x + 60} 328Z`} />
        ))}
      </G>
      <Rect x={84} y={92} width={912} height={236} rx={10} fill="none" stroke="#FFE8C2" strokeWidth={6} />
      {/* The loudspeaker. */}
      {HOLES.map(({ x, y }) => (
        <Circle key={`${x}-${y}`} cx={x} cy={y} r={4.4} fill="#000000" />
      ))}
      {/* The screen in its frame. */}
      <Path d="M100 420H980L1000 1290H80Z" fill={`url(#${glass})`} />
      <Rect x={132} y={448} width={816} height={812} rx={74} fill="#000000" />
      {/* The panel under the hands. */}
      <Path d="M44 1290H1036L1070 1340V1560H10V1340Z" fill={`url(#${panel})`} />
      <Path d="M44 1290H1036L1070 1340H10Z" fill="#43466B" />
      <Path d="M10 1556H1070" stroke="#12C2C2" strokeWidth={10} />
      <Path
        d="M70 1520L430 1370L560 1540"
        fill="none"
        stroke="#FF4D6D"
        strokeWidth={16}
        strokeOpacity={0.5}
      />
      <Path d="M560 1540L1010 1400" fill="none" stroke="#FFD23F" strokeWidth={16} strokeOpacity={0.5} />
      <Ellipse cx={270} cy={1486} rx={96} ry={42} fill="#08080F" />
      <Path d="M258 1486L250 1340H290L282 1486Z" fill="#C9CCDA" />
      <Circle cx={270} cy={1320} r={66} fill="#E5173F" />
      <Ellipse cx={248} cy={1294} rx={24} ry={16} fill="#FFFFFF" fillOpacity={0.55} />
      {BUTTONS.map(({ x, y, color }) => (
        <G key={color}>
          <Ellipse cx={x} cy={y + 12} rx={47} ry={36} fill="#08080F" />
          <Ellipse cx={x} cy={y} rx={44} ry={33} fill={color} />
          <Ellipse cx={x} cy={y - 6} rx={31} ry={20} fill="#FFFFFF" fillOpacity={0.28} />
        </G>
      ))}
      {/* The door with the slots for coins. */}
      <Rect
        x={150}
        y={1602}
        width={780}
        height={290}
        rx={18}
        fill="#1D1E33"
        stroke="#3A3C5E"
        strokeWidth={5}
      />
    </Art>
  );
}

/** The rounded glass of an old tube: its lines, its dark corners and the light on it. */
export function TubeGlass(props: DrawingProps) {
  const id = useId();
  const { width, height } = props.layer.rect;
  const lines = Array.from({ length: Math.floor(height / 8) }, (_, index) => `M0 ${index * 8}H${width}`);
  return (
    <Art {...props}>
      <Defs>
        <RadialGradient id={id} cx="0.5" cy="0.5" r="0.72">
          <Stop offset="0.55" stopColor="#000000" stopOpacity={0} />
          <Stop offset="1" stopColor="#000000" stopOpacity={0.78} />
        </RadialGradient>
      </Defs>
      <Path d={lines.join('')} stroke="#000000" strokeOpacity={0.26} strokeWidth={3} />
      <Rect width={width} height={height} rx={66} fill={`url(#${id})`} />
      <Path
        d={`M60 40Q${width * 0.5} 4 ${width * 0.72} 30Q${width * 0.3} 70 44 ${height * 0.42}Q20 90 60 40Z`}
        fill="#FFFFFF"
        fillOpacity={0.08}
      />
    </Art>
  );
}

const STARS = scatter(70).map(({ x, y }, index) => ({
  x: 30 + x * 736,
  y: 30 + y * 736,
  size: 3 + (index % 3) * 2,
  color: ['#FFFFFF', '#7DE2FF', '#FF7AB6'][index % 3] ?? '#FFFFFF',
}));

/** What the machine shows while nobody plays. */
export const Starfield = (props: DrawingProps) => (
  <Art {...props}>
    <Rect width={props.layer.rect.width} height={props.layer.rect.height} rx={66} fill="#0A0A2A" />
    {STARS.map(({ x, y, size, color }) => (
      <Rect key={`${x}-${y}`} x={x} y={y} width={size} height={size} fill={color} />
    ))}
  </Art>
);

/** A slot for coins with a lamp behind its words. */
export function CoinSlot(props: DrawingProps) {
  const id = useId();
  const { width, height } = props.layer.rect;
  return (
    <Art {...props}>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="#FF5A4F" />
          <Stop offset="1" stopColor="#B3001E" />
        </LinearGradient>
      </Defs>
      <Rect width={width} height={height} rx={14} fill="#0B0B14" />
      <Rect x={10} y={10} width={width - 20} height={height - 58} rx={8} fill={`url(#${id})`} />
      <Rect x={width / 2 - 5} y={height - 40} width={10} height={30} rx={4} fill="#C9CCDA" />
    </Art>
  );
}
