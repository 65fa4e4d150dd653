import { toLngLat } from '@corvanta/shared/src/activity/routes/routeGeometry';
import { lineStyleColors } from '../../line-styles/lineStyles';
import type { LineStyle } from '../../line-styles/lineStyles.table';
import { STAGE } from '../stage/stageColors';
import { overviewOf, routeBounds, toPlace, toWorld, worldWidth } from '../timeline/camera';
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

export type FilmPlan = ReturnType<typeof planFilm> & { map?: FilmMap | undefined };

/** A picture of the ground, and where it lies. */
interface FilmMap {
  picture: string;
  /** Whom it has to name. */
  credit: string;
  x: number;
  y: number;
  width: number;
  height: number;
}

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
    /** Where no map can be had, fine lines let people see that the ground moves. */
    ground: groundLines(overview).map((line) => line.flatMap(([lng, lat]) => toPoint(toWorld({ lat, lng })))),
    overview,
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

/** All of the ground that the film shows, and how to have it drawn as sharply as its nearest picture needs it. */
export function toGround({ frames, overview }: Pick<FilmPlan, 'frames' | 'overview'>) {
  const nearest = Math.max(...frames.map(({ nearness }) => nearness));
  const reach = (key: 'x' | 'y', length: number) => {
    const half = ({ nearness }: { nearness: number }) => length / nearness / 2;
    const from = Math.min(...frames.map((frame) => frame[key] - half(frame)));
    return { from, length: Math.max(...frames.map((frame) => frame[key] + half(frame))) - from };
  };
  const [across, down] = [reach('x', WIDE), reach('y', HIGH)];
  const { middle, zoom } = overview;
  const center = toPlace({
    x: middle.x + (across.from + across.length / 2) / worldWidth(zoom),
    y: middle.y + (down.from + down.length / 2) / worldWidth(zoom),
  });
  return {
    place: { x: across.from, y: down.from, width: across.length, height: down.length },
    wish: {
      center,
      zoom: zoom + Math.log2(nearest),
      width: Math.ceil(across.length * nearest),
      height: Math.ceil(down.length * nearest),
      colors: { land: STAGE.ground, water: STAGE.ground, borders: STAGE.lines },
    },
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
