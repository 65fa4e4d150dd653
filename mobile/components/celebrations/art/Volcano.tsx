/*
 * Draws a mountain in layers and leaves a slot among them for the caller's lava. The streams'
 * paths are exported as data and not drawn here, so the caller decides how to stroke them and
 * passes the result in as children.
 */
import { type ReactNode, useId } from 'react';
import Svg, { Defs, Ellipse, LinearGradient, Path, RadialGradient, Stop } from 'react-native-svg';

/**
 * The jagged points from 150, 40 to 251, 42 are the crater's edge.
 */
const SLOPES =
  'M0 360C44 330 70 286 96 226C116 178 128 108 150 40L160 31L172 38L186 33L200 40L216 32L230 38L242 30L251 42C270 106 286 170 306 222C332 286 356 330 400 360Z';
/**
 * Repeats the left edge of the slopes point for point; a change to one needs the same in the
 * other.
 */
const LIT =
  'M150 40L160 31L172 38L186 33L198 42C186 96 196 150 168 214C150 256 150 312 128 360H0C44 330 70 286 96 226C116 178 128 108 150 40Z';
/**
 * Three open lines in one path, stroked without a fill.
 */
const FOLDS =
  'M226 42C232 90 250 138 246 196C244 240 272 300 276 360M182 44C176 100 190 130 176 190C166 234 180 300 170 360M150 84C140 150 112 214 84 300M256 96C268 160 292 230 322 304';

/** The streams of lava on its slopes, with how long each is. */
export const LAVA = [
  {
    d: 'M178 42C172 84 188 112 170 150C156 182 166 214 140 258C124 286 128 310 112 352',
    length: 360,
    width: 10,
  },
  {
    d: 'M202 45C206 82 194 118 210 156C224 190 204 226 216 270C222 296 212 322 222 358',
    length: 340,
    width: 15,
  },
  {
    d: 'M228 41C234 76 246 104 242 138C238 176 268 206 272 246C276 284 300 312 314 354',
    length: 360,
    width: 10,
  },
];

interface VolcanoProps {
  /**
   * The height follows as 0.9 of this.
   */
  width: number;
  /** Its lava, drawn in the mountain's own units: 400 by 360, with the crater at 200, 36. */
  children?: ReactNode;
}

/** A mountain with an open crater. */
export function Volcano({ width, children }: VolcanoProps) {
  // The children come after the slopes and before the crater. The streams start at y 41 to 45,
  // under the dark ellipse, which reaches down to 46 at its middle, so the lava seems to well up
  // from inside. They must be SVG elements, as they are rendered within this canvas.
  const id = useId();
  return (
    <Svg width={width} height={(width * 360) / 400} viewBox="0 0 400 360">
      <Defs>
        <LinearGradient id={`${id}s`} x1="0" y1="0" x2="0.25" y2="1">
          <Stop offset={0} stopColor="#6B2A3A" />
          <Stop offset={0.35} stopColor="#351a33" />
          <Stop offset={1} stopColor="#0E0914" />
        </LinearGradient>
        <LinearGradient id={`${id}l`} x1="0" y1="0" x2="0" y2="1">
          <Stop offset={0} stopColor="#A8443A" stopOpacity={0.8} />
          <Stop offset={0.7} stopColor="#3A1D33" stopOpacity={0.3} />
          <Stop offset={1} stopColor="#0E0914" stopOpacity={0} />
        </LinearGradient>
        <RadialGradient id={`${id}c`} cx="50%" cy="60%" r="60%">
          <Stop offset={0} stopColor="#FFF3B0" />
          <Stop offset={0.45} stopColor="#FF9A2E" />
          <Stop offset={1} stopColor="#C4281A" />
        </RadialGradient>
      </Defs>
      <Path d={SLOPES} fill={`url(#${id}s)`} />
      <Path d={LIT} fill={`url(#${id}l)`} />
      <Path d={FOLDS} stroke="#0E0914" strokeOpacity={0.5} strokeWidth={3} fill="none" />
      {children}
      <Ellipse cx={200} cy={36} rx={45} ry={10} fill="#22101E" />
      <Ellipse cx={200} cy={37.5} rx={39} ry={7.5} fill={`url(#${id}c)`} />
    </Svg>
  );
}
