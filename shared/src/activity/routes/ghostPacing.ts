/** Where an earlier attempt at a route was after some time. */
export interface PacingSample {
  distanceMeters: number;
  elapsedSeconds: number;
}

/** The attempt from its start, in the order of time. */
function toTrack(pacing: readonly PacingSample[]): PacingSample[] {
  const known = pacing.filter(
    ({ distanceMeters, elapsedSeconds }) =>
      Number.isFinite(distanceMeters) && Number.isFinite(elapsedSeconds) && elapsedSeconds > 0,
  );
  return [
    { distanceMeters: 0, elapsedSeconds: 0 },
    ...known.toSorted((a, b) => a.elapsedSeconds - b.elapsedSeconds),
  ];
}

/** How far the ghost is after so many seconds. It stays at its end. */
export function ghostDistanceAt(pacing: readonly PacingSample[], seconds: number): number {
  const track = toTrack(pacing);
  if (track.length < 2 || seconds <= 0) return 0;
  const place = track.findIndex(({ elapsedSeconds }) => elapsedSeconds >= seconds);
  const [from, to] = [track[place - 1], track[place]];
  if (!from || !to) return track.at(-1)?.distanceMeters ?? 0;
  const span = to.elapsedSeconds - from.elapsedSeconds;
  const share = span > 0 ? (seconds - from.elapsedSeconds) / span : 1;
  return from.distanceMeters + (to.distanceMeters - from.distanceMeters) * share;
}

/** When the ghost came so far. Beyond its end it keeps its overall pace. */
export function ghostTimeAt(pacing: readonly PacingSample[], distance: number): number | null {
  const track = toTrack(pacing);
  const last = track.at(-1);
  if (track.length < 2 || !last || last.distanceMeters <= 0) return null;
  if (distance <= 0) return 0;
  const place = track.findIndex(({ distanceMeters }) => distanceMeters >= distance);
  const [from, to] = [track[place - 1], track[place]];
  if (!from || !to) return (distance / last.distanceMeters) * last.elapsedSeconds;
  const span = to.distanceMeters - from.distanceMeters;
  const share = span > 0 ? (distance - from.distanceMeters) / span : 1;
  return from.elapsedSeconds + (to.elapsedSeconds - from.elapsedSeconds) * share;
}

/** Seconds by which the person is ahead of the ghost, below zero behind it. Null without a usable attempt. */
export function ghostGapSeconds(
  pacing: readonly PacingSample[],
  distance: number,
  elapsedSeconds: number,
): number | null {
  const ghostSeconds = ghostTimeAt(pacing, distance);
  return ghostSeconds === null ? null : ghostSeconds - elapsedSeconds;
}
