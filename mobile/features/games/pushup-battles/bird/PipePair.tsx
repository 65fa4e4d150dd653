/*
 * Draws one obstacle of the course as a single SVG: two striped bodies with a cap at each edge of
 * the gap. Heights come from the pipe's gap through `toStageY`, the place across from its `x`
 * within the moving view around it. As `pipe` and `geometry` keep their identity while the course
 * slides, `memo` spares the drawing.
 */
import { PIPE_WIDTH, type PlannedPipe } from '@corvanta/shared/src/games/pushups/flappyCourse';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, ClipPath, Defs, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { stripesOf } from './stripesOf';
import { type StageGeometry, toStageY } from './stageGeometry';

/** Across the pipe from left to right. The fifth one is its outline. */
const BODY = ['#2E9E57', '#6FDB8E', '#43B86B', '#278A4B', '#145A30'] as const;
const RIM = '#B8F5C8';
const CAP = { height: 26, overhang: 6, radius: 5 };

interface PipePairProps {
  pipe: PlannedPipe;
  geometry: StageGeometry;
}

/** An upper and a lower pipe with a gap between them. Nothing of them changes while they move. */
export const PipePair = memo(function PipePair({ pipe, geometry }: PipePairProps) {
  const { unit, groundY } = geometry;
  const width = PIPE_WIDTH * unit;
  const full = width + 2 * CAP.overhang;
  // Altitude grows upwards and y downwards, so the gap's upper edge has the smaller y: with
  // `groundY` 700, `gapY` 0.5 and `gap` 0.3, `top` is 245 and `bottom` 455.
  const top = toStageY(geometry, pipe.gapY + pipe.gap / 2);
  // Held at the ground, so that the lower body can't get a negative height.
  const bottom = Math.min(groundY, toStageY(geometry, pipe.gapY - pipe.gap / 2));
  // Gradient and clip are referred to by id, so each pipe needs its own; an `x` of 3.25 gives
  // `pipe-325`.
  const id = `pipe-${Math.round(pipe.x * 100)}`;
  return (
    <View style={[styles.pair, { left: pipe.x * unit - full / 2, width: full }]}>
      <Svg width={full} height={groundY}>
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="1" y2="0">
            {BODY.slice(0, 4).map((colour, place) => (
              <Stop key={colour} offset={[0, 0.25, 0.6, 1][place] ?? 1} stopColor={colour} />
            ))}
          </LinearGradient>
          <ClipPath id={`${id}-body`}>
            <Rect x={CAP.overhang} width={width} height={top} />
            <Rect x={CAP.overhang} y={bottom} width={width} height={groundY - bottom} />
          </ClipPath>
        </Defs>
        <G clipPath={`url(#${id}-body)`}>
          <Rect x={CAP.overhang} width={width} height={groundY} fill={`url(#${id})`} />
          <Path
            d={stripesOf(CAP.overhang, 0, top, width) + stripesOf(CAP.overhang, bottom, groundY, width)}
            fill="#FFFFFF"
            opacity={0.14}
          />
        </G>
        <Path
          d={`M${CAP.overhang} 0V${top}M${CAP.overhang + width} 0V${top}M${CAP.overhang} ${bottom}V${groundY}M${CAP.overhang + width} ${bottom}V${groundY}`}
          stroke={BODY[4]}
          strokeWidth={1.5}
        />
        <Cap y={top - CAP.height} isUpper width={width} fill={`url(#${id})`} />
        <Cap y={bottom} isUpper={false} width={width} fill={`url(#${id})`} />
      </Svg>
    </View>
  );
});

interface CapProps {
  y: number;
  isUpper: boolean;
  width: number;
  fill: string;
}

function Cap({ y, isUpper, width, fill }: CapProps) {
  const full = width + 2 * CAP.overhang;
  // The light line lies on the gap's side of the cap: for an upper cap at 219 it starts at 219 +
  // 26 − 3.5 = 241.5, for a lower one 1.5 under its top.
  const bright = isUpper ? y + CAP.height - 3.5 : y + 1.5;
  const dark = isUpper ? y + 1 : y + CAP.height - 3;
  // The rivets grow with the pipe from a width of about 57 on; below that they keep 1.6.
  const rivet = { r: Math.max(1.6, 0.028 * width), fill: BODY[4], opacity: 0.55, cy: y + CAP.height / 2 };
  return (
    <>
      <Rect
        x={0.75}
        y={y}
        width={full - 1.5}
        height={CAP.height}
        rx={CAP.radius}
        fill={fill}
        stroke={BODY[4]}
        strokeWidth={1.5}
      />
      <Rect x={CAP.radius} y={bright} width={full - 2 * CAP.radius} height={2} fill={RIM} opacity={0.85} />
      <Rect x={2} y={dark} width={full - 4} height={2} fill="#000000" opacity={0.22} />
      <Circle {...rivet} cx={CAP.overhang + 0.16 * width} />
      <Circle {...rivet} cx={CAP.overhang + 0.84 * width} />
    </>
  );
}

const styles = StyleSheet.create({ pair: { position: 'absolute', top: 0 } });
