import { useId } from 'react';
import Svg, { Circle, Defs, G, LinearGradient, Path, Stop } from 'react-native-svg';

/** A feather that stands on its root and points up. */
const feather = (length: number, width: number) =>
  `M0 0C${width * 0.75} ${-length * 0.28} ${width * 0.62} ${-length * 0.8} 0 ${-length}` +
  `C${-width * 0.3} ${-length * 0.78} ${-width * 0.62} ${-length * 0.3} 0 0Z`;

/** The rows of a wing, from the longest to the shortest. Each feather is turned a little further than the last. */
const ROWS = [
  { count: 10, from: 12, to: 118, length: 136, width: 19, fill: 'r' },
  { count: 9, from: 16, to: 112, length: 94, width: 17, fill: 'o' },
  { count: 7, from: 20, to: 104, length: 56, width: 15, fill: 'y' },
] as const;

/** The right wing of a bird of fire, in a box of 190 by 230, with its shoulder at 10, 150. */
export function PhoenixWing() {
  const id = useId();
  return (
    <Svg width={190} height={230} viewBox="0 0 190 230">
      <Defs>
        <Fire id={`${id}r`} colors={['#FF2E4C', '#FF6A1F', '#FFB02E']} />
        <Fire id={`${id}o`} colors={['#FF6A1F', '#FF9A2A', '#FFD04F']} />
        <Fire id={`${id}y`} colors={['#FFB02E', '#FFD866', '#FFF4C0']} />
      </Defs>
      {ROWS.map(({ count, from, to, length, width, fill }) => (
        <G key={fill}>
          {Array.from({ length: count }, (_, index) => {
            const share = index / (count - 1);
            // The arm leads up and out; the tip of the wing has the longest feathers.
            const x = 10 + 44 * Math.sin(Math.PI * 0.5 * (1 - share)) * (0.4 + 0.6 * (1 - share));
            const y = 150 - 46 * (1 - share);
            const long = length * (0.66 + 0.34 * Math.sin(Math.PI * (0.25 + 0.62 * (1 - share))));
            return (
              <Path
                key={index}
                transform={`translate(${x} ${y}) rotate(${from + (to - from) * share})`}
                d={feather(long, width)}
                fill={`url(#${id}${fill})`}
                stroke="#7A1420"
                strokeOpacity={0.35}
                strokeWidth={0.8}
              />
            );
          })}
        </G>
      ))}
    </Svg>
  );
}

const TAIL = [
  [-34, 92],
  [34, 92],
  [-18, 118],
  [18, 118],
  [0, 136],
] as const;

/** Its head, breast and tail, in a box of 160 by 300 with the shoulders at 80, 110. */
export function PhoenixBody() {
  const id = useId();
  return (
    <Svg width={160} height={300} viewBox="0 0 160 300">
      <Defs>
        <Fire id={`${id}t`} colors={['#FF2E4C', '#FF8A26', '#FFE08A']} />
        <Fire id={`${id}b`} colors={['#FFF4C0', '#FFB02E', '#FF5A1F']} />
      </Defs>
      {TAIL.map(([turn, length]) => (
        <G key={turn} transform={`translate(80 148) rotate(${180 + turn * 0.72})`}>
          <Path d={feather(length, 15)} fill={`url(#${id}t)`} />
          <Circle cy={-length + 14} r={4.6} fill="#FFF4C0" />
          <Circle cy={-length + 14} r={2.2} fill="#FF2E4C" />
        </G>
      ))}
      {[-30, -10, 12].map((turn) => (
        <Path
          key={turn}
          transform={`translate(82 50) rotate(${turn})`}
          d={feather(34, 7)}
          fill={`url(#${id}t)`}
        />
      ))}
      <Path
        d="M80 40C94 40 99 52 95 64C92 76 104 88 106 108C108 134 94 158 80 172C66 158 52 134 54 108C56 88 68 78 66 62C65 48 70 40 80 40Z"
        fill={`url(#${id}b)`}
      />
      <Path d="M93 50L114 58L93 63Z" fill="#FFD04F" />
      <Circle cx={86} cy={54} r={2.8} fill="#4A0E16" />
    </Svg>
  );
}

const Fire = ({ id, colors }: { id: string; colors: readonly [string, string, string] }) => (
  <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
    <Stop offset={0} stopColor={colors[0]} />
    <Stop offset={0.5} stopColor={colors[1]} />
    <Stop offset={1} stopColor={colors[2]} />
  </LinearGradient>
);
