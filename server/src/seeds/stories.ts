import { CONTENT_HOST } from '@corvanta/shared/src/media/contentHost';
import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { findAccount } from '../account/accounts.ts';
import { openActivityRows } from '../activity/activityRows.ts';
import { openClaps } from '../reactions/claps.ts';
import type { ServerContext } from '../context.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { openStoryMarks } from '../people/stories/storyMarks.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { ARCHIVED, STORIES } from './stories.table.ts';

const HOUR = 3_600_000;

const toAsset = (id: string, picture: string): MediaAsset => {
  const isFilm = picture.endsWith('.mp4');
  return {
    mediaAssetId: `${id}-${picture}`,
    mediaType: isFilm ? 'VIDEO' : 'IMAGE',
    fileFormat: isFilm ? 'video/mp4' : 'image/webp',
    fileUrl: `${CONTENT_HOST}stories/${picture}`,
    width: 720,
    height: 1280,
  };
};

/** At each start friends have trained some hours ago, or their stories would be over. */
export function giveStories(context: ServerContext) {
  const rows = openSyncRows(context);
  const activities = openActivityRows(context);
  const marks = openStoryMarks(context);
  const idOf = (value: string) => findAccount(context, { column: 'user_name', value })?.userId;

  inTransaction(context, () => {
    for (const [
      index,
      { userName, hoursAgo, pictures, isRun = false, isHidden = false },
    ] of STORIES.entries()) {
      const userId = idOf(userName);
      if (!userId) continue;
      const id = `story-${userName}-${index}`;
      const endedMs = context.now() - hoursAgo * HOUR;
      const media = pictures.map((picture) => toAsset(id, picture));
      const at = (secondsBefore: number) => new Date(endedMs - secondsBefore * 1000).toISOString();
      if (isRun) {
        const run = activities.readAll(userId).findLast(({ routePolyline }) => Boolean(routePolyline));
        if (!run) continue;
        const times = { startedAt: at(run.durationSeconds), endedAt: at(0) };
        const told = { fitnessActivityId: id, externalId: id, mediaAssets: media, showInFeed: true };
        activities.keep(userId, { ...run, ...times, ...told });
      } else {
        const done = rows
          .readAll(userId, 'workouts')
          .filter((one) => one.workoutLogEndedAt && !one.workoutMedia);
        const log = done.at(-1 - (index % 3));
        if (!log) continue;
        const seconds = log.workoutLogDuration ?? 3000;
        const times = { workoutLogStartedAt: at(seconds), workoutLogEndedAt: at(0), updatedAt: at(0) };
        const told = { ...log, ...times, workoutId: id, workoutMedia: media };
        rows.put(userId, 'workouts', id, JSON.stringify(told));
      }
      marks.setHidden(id, userId, isHidden);
    }
    const rising = idOf('rising');
    if (rising)
      keepArchive(
        context,
        rising,
        STORIES.flatMap(({ userName }) => idOf(userName) ?? []),
      );
  });
}

/** Photos of somebody's own workouts, and who has looked at the last of them. */
function keepArchive(context: ServerContext, userId: string, friends: readonly string[]) {
  const rows = openSyncRows(context);
  const logs = rows.readAll(userId, 'workouts').filter(({ workoutLogEndedAt }) => workoutLogEndedAt);
  // Somebody who has taken them away has an empty list.
  if (logs.some(({ workoutMedia }) => workoutMedia !== undefined)) return;
  for (const [index, log] of logs.entries()) {
    const pictures = ARCHIVED.map((_picture, place) => ARCHIVED[(3 * index + place) % ARCHIVED.length] ?? '');
    const workoutMedia = pictures.slice(0, 1 + (index % 3)).map((picture) => toAsset(log.workoutId, picture));
    rows.put(userId, 'workouts', log.workoutId, JSON.stringify({ ...log, workoutMedia }));
  }
  const latest = logs.toSorted((a, b) =>
    String(b.workoutLogEndedAt).localeCompare(String(a.workoutLogEndedAt)),
  )[0];
  if (!latest) return;
  for (const [index, friend] of [...new Set(friends)].slice(0, 4).entries()) {
    openStoryMarks(context).see(latest.workoutId, friend, context.now() - index * HOUR);
    if (index % 2 === 0) openClaps(context).give(latest.workoutId, friend, index + 3);
  }
}
