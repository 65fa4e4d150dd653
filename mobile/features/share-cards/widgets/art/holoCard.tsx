import { useId } from 'react';
import {
  Circle,
  ClipPath,
  Defs,
  G,
  LinearGradient,
  Path,
  RadialGradient,
  Rect,
  Stop,
} from 'react-native-svg';
import type { DrawingProps } from './DrawingProps';
import { Art } from './Art';
import { scatter } from './scatter';

const FOIL = [
  '#FF9AE0',
  '#B79CFF',
  '#8FD3FF',
  '#9CFFE0',
  '#F6FF9C',
  '#FFC79C',
  '#FF9AE0',
  '#B79CFF',
  '#8FD3FF',
];

const rainbow = (id: string, opacity = 1) => (
  <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
    {FOIL.map((color, index) => (
      <Stop key={index} offset={index / (FOIL.length - 1)} stopColor={color} stopOpacity={opacity} />
    ))}
  </LinearGradient>
);

/** A card of shining foil on a dark table. */
export function HoloGround(props: DrawingProps) {
  const id = useId();
  const [table, foil, card] = [`${id}-table`, `${id}-foil`, `${id}-card`];
  const edges = Array.from({ length: 26 }, (_, index) => {
    const x = -900 + index * 76;
    return `M${x} 1830L${x + 900} 90H${x + 926}L${x + 26} 1830Z`;
  });
  return (
    <Art {...props}>
      <Defs>
        <RadialGradient id={table} cx="0.5" cy="0.42" r="0.75">
          <Stop offset="0" stopColor="#4C3F91" />
          <Stop offset="0.6" stopColor="#1D1745" />
          <Stop offset="1" stopColor="#0B0820" />
        </RadialGradient>
        {rainbow(foil)}
        <ClipPath id={card}>
          <Rect x={62} y={90} width={956} height={1720} rx={60} />
        </ClipPath>
      </Defs>
      <Rect width={1080} height={1920} fill={`url(#${table})`} />
      <Rect x={62} y={112} width={956} height={1720} rx={60} fill="#000000" fillOpacity={0.45} />
      <Rect x={62} y={90} width={956} height={1720} rx={60} fill={`url(#${foil})`} />
      <G clipPath={`url(#${card})`}>
        <Path d={edges.filter((_, index) => index % 3 !== 1).join('')} fill="#FFFFFF" fillOpacity={0.2} />
      </G>
      <Rect
        x={62}
        y={90}
        width={956}
        height={1720}
        rx={60}
        fill="none"
        stroke="#FFFFFF"
        strokeOpacity={0.7}
        strokeWidth={4}
      />
      <Rect x={96} y={124} width={888} height={1652} rx={38} fill="#17122F" />
      <Rect x={96} y={124} width={888} height={1652} rx={38} fill={`url(#${foil})`} fillOpacity={0.13} />
    </Art>
  );
}

const SPARKS = scatter(24).map(({ x, y }, index) => ({
  x: 40 + x * 736,
  y: 40 + y * 900,
  size: 8 + (index % 4) * 7,
}));

/** Foil that lies over the picture: bands of colour, and sparks. */
export function HoloFoil(props: DrawingProps) {
  const id = useId();
  const { width, height } = props.layer.rect;
  return (
    <Art {...props}>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
          {FOIL.map((color, index) => (
            <Stop
              key={index}
              offset={index / (FOIL.length - 1)}
              stopColor={color}
              stopOpacity={index % 2 ? 0.42 : 0.04}
            />
          ))}
        </LinearGradient>
      </Defs>
      <Rect width={width} height={height} fill={`url(#${id})`} />
      {SPARKS.filter(({ y }) => y < height - 40).map(({ x, y, size }) => (
        <Path
          key={`${x}-${y}`}
          d={`M${x} ${y - size}Q${x + 1.5} ${y - 1.5} ${x + size} ${y}Q${x + 1.5} ${y + 1.5} ${x} ${y + size}Q${x - 1.5} ${y + 1.5} ${x - size} ${y}Q${x - 1.5} ${y - 1.5} ${x} ${y - size}Z`}
          fill="#FFFFFF"
          fillOpacity={0.85}
        />
      ))}
      <Rect x={3} y={3} width={width - 6} height={height - 6} fill="none" stroke="#FFE9A8" strokeWidth={8} />
    </Art>
  );
}

/** What is behind the sign where there is no photo. */
export function HoloBurst(props: DrawingProps) {
  const id = useId();
  const { width, height } = props.layer.rect;
  const [x, y] = [width / 2, height / 2];
  const rays = Array.from({ length: 24 }, (_, index) => {
    const [from, to] = [index - 0.2, index + 0.2].map((turn) => (turn / 24) * 2 * Math.PI);
    const at = (angle = 0) => `${x + Math.cos(angle) * 900} ${y + Math.sin(angle) * 900}`;
    return `M${x} ${y}L${at(from)}L${at(to)}Z`;
  });
  return (
    <Art {...props}>
      <Defs>
        <RadialGradient id={id} cx="0.5" cy="0.5" r="0.7">
          <Stop offset="0" stopColor="#FF7BD5" />
          <Stop offset="0.5" stopColor="#6C4BFF" />
          <Stop offset="1" stopColor="#12103A" />
        </RadialGradient>
      </Defs>
      <Rect width={width} height={height} fill={`url(#${id})`} />
      <Path d={rays.join('')} fill="#FFFFFF" fillOpacity={0.1} />
    </Art>
  );
}

/** The price of a move, in energy. */
export function EnergyDots(props: DrawingProps) {
  const { rect, fill, measure: count = 1 } = props.layer;
  const radius = rect.height / 2;
  return (
    <Art {...props}>
      {Array.from({ length: count }, (_, index) => {
        const x = radius + index * (2 * radius + 8);
        const bolt = radius / 12;
        return (
          <G key={index}>
            <Circle cx={x} cy={radius} r={radius} fill={fill} />
            <Path
              d="M1-8L-6 2H-1L-2 8L6-2H1Z"
              fill="#17122F"
              transform={`translate(${x} ${radius}) scale(${bolt})`}
            />
          </G>
        );
      })}
    </Art>
  );
}
