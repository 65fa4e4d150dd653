import { toLngLat } from '@corvanta/shared/src/routes/routeGeometry';
import { isServedMap } from '#/platform/map/servedStyle';
import { lineStyleColors } from '../../line-styles/lineStyles';
import type { LineStyle } from '../../line-styles/lineStyles.table';
import { STAGE } from '../stage/stageColors';
import { overviewOf, routeBounds, toWorld } from '../timeline/camera';
import { groundLines } from '../timeline/ground';
import type { ReplayFigure } from '../timeline/replayFigures';
import { REPLAY_MS, RIDE_MS, toReplayFrame } from '../timeline/replayFrame';
import type { ReplaySample, ReplayTimeline } from '../timeline/replayTimeline';
import { createProjection, nearnessOf, toDrawing } from '../timeline/drawing';

/** Files that the page gets with the plan, since it can't fetch any. All in base64. */
export interface FilmFiles {
  sound: string;
  fonts: { weight: string; data: string }[];
  pickle: string;
}

export interface FilmWish {
  timeline: ReplayTimeline;
  lineStyle: LineStyle;
  title: string;
  day: string;
  toFigures: (sample: ReplaySample) => ReplayFigure[];
}

export type FilmPlan = ReturnType<typeof planFilm>;

/** As phones hold their videos, in points and in pixels. */
const [WIDE, HIGH, SCALE] = [360, 640, 2];
const PADDING = { top: 56, right: 44, bottom: 230, left: 44 };
const FRAMES_PER_SECOND = 30;
const FADE_SECONDS = 0.6;

/** All that the page draws, worked out beforehand. Places are in points from the route's middle. */
export function planFilm({ timeline, lineStyle, toFigures, title, day }: FilmWish, files: FilmFiles) {
  const places = timeline.points.map(toLngLat);
  const bounds = routeBounds(places);
  if (!bounds) throw new Error('A film needs a line.');
  const overview = overviewOf(bounds, { width: WIDE, height: HIGH }, PADDING);
  const toPoint = createProjection(overview);
  const { points, pieceSize, colors } = toDrawing(timeline.points, overview, lineStyleColors(lineStyle));
  const count = (REPLAY_MS / 1000) * FRAMES_PER_SECOND;
  return {
    width: WIDE * SCALE,
    height: HIGH * SCALE,
    scale: SCALE,
    framesPerSecond: FRAMES_PER_SECOND,
    colors: STAGE,
    ground: isServedMap
      ? []
      : groundLines(overview).map((line) => line.flatMap(([lng, lat]) => toPoint(toWorld({ lat, lng })))),
    line: points,
    pieceSize,
    lineColors: colors,
    rider: riderOf(lineStyle, files),
    texts: { title, day },
    columns: toFigures(toReplayFrame(timeline, overview, 0).sample).map(({ label, room }) => ({
      label,
      room,
    })),
    sound: { data: files.sound, seconds: REPLAY_MS / 1000, fadeSeconds: FADE_SECONDS },
    fonts: files.fonts,
    frames: Array.from({ length: count }, (_none, place) => {
      const atMs = (place * 1000) / FRAMES_PER_SECOND;
      const { sample, camera, heading, passed } = toReplayFrame(timeline, overview, atMs);
      const [x, y] = toPoint(camera);
      return {
        x,
        y,
        nearness: nearnessOf(camera, overview),
        passed,
        tip: toPoint(toWorld(sample.position)),
        turn: turnOf(lineStyle.puck, heading, atMs),
        values: toFigures(sample).map(({ value }) => value),
      };
    }),
  };
}

const riderOf = ({ puck }: LineStyle, { pickle }: FilmFiles) =>
  puck === 'pickle' ? { picture: `data:image/webp;base64,${pickle}` } : puck ? { emoji: puck } : {};

const TURN_MS = 6000;
const ROCK_MS = 3000;

/** As the riders on the screen move. */
function turnOf(puck: string | undefined, heading: number, atMs: number): number {
  if (!puck) return heading;
  if (puck === 'pickle') return -10 * Math.cos((2 * Math.PI * atMs) / ROCK_MS);
  return (Math.min(atMs, RIDE_MS) / TURN_MS) * 360;
}
