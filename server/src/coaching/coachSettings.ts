import {
  type CoachSettings,
  type CoachWelcomeVideo,
  LONGEST_WELCOME,
} from '@corvanta/shared/src/coaching/practice/CoachSettings';
import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import type { FastifyRequest } from 'fastify';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../api/answer.ts';
import { withAddresses } from '../api/content/content.ts';
import type { ServerContext, ServerModule } from '../context.ts';
import { badInput, readList, readOptionalText, readRecord } from '../api/input.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { openMediaAssets } from '../uploads/mediaAssets.ts';
import { Refusal } from '../api/refusal.ts';
import { serve } from '../api/route.ts';
import { openRelationships } from './relationships.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

const MOST_THEMES = 100;
/** As long as a short film takes to be made ready for all phones. */
const PROCESSING_MS = 4000;

/** How coaches greet their clients, and in which colours. */
export const coachSettings: ServerModule = {
  schema: `
    CREATE TABLE IF NOT EXISTS coach_settings (
      coach_id TEXT PRIMARY KEY REFERENCES accounts ON DELETE CASCADE,
      welcome_message TEXT
    ) STRICT;
    CREATE TABLE IF NOT EXISTS coach_themes (
      coach_id TEXT PRIMARY KEY REFERENCES accounts ON DELETE CASCADE,
      allowed TEXT NOT NULL,
      start TEXT
    ) STRICT;
    CREATE TABLE IF NOT EXISTS coach_welcome_videos (
      coach_id TEXT PRIMARY KEY REFERENCES accounts ON DELETE CASCADE,
      media_asset_id TEXT NOT NULL REFERENCES media_assets ON DELETE CASCADE,
      given_at INTEGER NOT NULL,
      -- Width by height.
      ratio REAL
    ) STRICT;`,

  routes: (api, context) => {
    const read = openCoachSettings(context);
    const relationships = openRelationships(context);
    const writeMessage = context.database.prepare(
      `INSERT INTO coach_settings VALUES (?, ?)
       ON CONFLICT (coach_id) DO UPDATE SET welcome_message = excluded.welcome_message`,
    );
    const assets = openMediaAssets(context);
    const writeVideo = context.database.prepare('REPLACE INTO coach_welcome_videos VALUES (?, ?, ?, ?)');
    const writeThemes = context.database.prepare('REPLACE INTO coach_themes VALUES (?, ?, ?)');

    const answerSettings = (request: FastifyRequest) =>
      answer(withAddresses(read(authenticate(request).userId), request));

    /** What nobody watches any more is gone with it. */
    const dropVideo = (userId: string) => {
      const { welcomeVideo } = read(userId);
      if (welcomeVideo) assets.remove(userId, welcomeVideo.mediaAssetId);
    };

    const requireVideo = (userId: string, mediaAssetId: string) => {
      const { asset } = assets.readOwn(userId, mediaAssetId);
      if (!asset.fileFormat?.startsWith('video/')) throw badInput('welcomeVideoId', 'is no video');
    };

    serve(api, 'getCoachSettings', answerSettings);

    serve(api, 'removeCoachWelcomeVideo', (request) => {
      dropVideo(authenticate(request).userId);
      return answerSettings(request);
    });

    /** Each setting by itself: what isn't named stays. */
    serve(api, 'updateCoachSettings', (request) => {
      const { userId } = authenticate(request);
      if (!relationships.coachOf(userId)) throw new Refusal(403, 'Begin coaching first.', 'not_a_coach');
      const body = readRecord(request.body);
      const known = read(userId);
      const allowed = 'allowedThemes' in body ? readList(body, 'allowedThemes').map(String) : null;
      const start = 'appTheme' in body ? (readOptionalText(body, 'appTheme') ?? null) : known.appTheme;
      if (allowed && allowed.length > MOST_THEMES) throw badInput('allowedThemes', 'are too many');
      const message = readOptionalText(body, 'welcomeMessage') ?? null;
      if (message && message.length > LONGEST_WELCOME) throw badInput('welcomeMessage', 'is too long');
      const videoId = readOptionalText(body, 'welcomeVideoId');
      const ratio = typeof body.welcomeVideoRatio === 'number' ? body.welcomeVideoRatio : null;
      if (videoId) requireVideo(userId, videoId);
      return inTransaction(context, () => {
        if (videoId && videoId !== known.welcomeVideo?.mediaAssetId) {
          dropVideo(userId);
          writeVideo.run(userId, videoId, context.now(), ratio);
        }
        if ('welcomeMessage' in body) writeMessage.run(userId, message);
        writeThemes.run(userId, JSON.stringify(allowed ?? known.allowedThemes), start);
        return answerSettings(request);
      });
    });
  },
};

export const openCoachSettings = oncePerServer(({ database, now }: ServerContext) => {
  const findVideo = database.prepare(
    `SELECT media_asset_id, given_at, ratio, description, substr(bytes, 1, 8) AS head
     FROM coach_welcome_videos JOIN media_assets USING (media_asset_id) WHERE coach_id = ?`,
  );
  const findMessage = database.prepare('SELECT welcome_message FROM coach_settings WHERE coach_id = ?');
  const findThemes = database.prepare('SELECT allowed, start FROM coach_themes WHERE coach_id = ?');
  const readVideo = (coachId: string): CoachWelcomeVideo | null => {
    const row = findVideo.get(coachId);
    if (!row) return null;
    const { fileUrl } = JSON.parse(String(row.description)) as MediaAsset;
    const isReady = now() - Number(row.given_at) >= PROCESSING_MS;
    return {
      mediaAssetId: String(row.media_asset_id),
      status: !isReady ? 'PROCESSING' : isFilm(row.head as Uint8Array) ? 'READY' : 'FAILED',
      fileUrl: fileUrl ?? '',
      ratio: typeof row.ratio === 'number' ? row.ratio : null,
    };
  };
  return (coachId: string): CoachSettings => {
    const message = findMessage.get(coachId)?.welcome_message;
    const themes = findThemes.get(coachId);
    return {
      welcomeMessage: typeof message === 'string' ? message : null,
      welcomeVideo: readVideo(coachId),
      allowedThemes: JSON.parse(String(themes?.allowed ?? '[]')) as string[],
      appTheme: typeof themes?.start === 'string' ? themes.start : null,
    };
  };
});

/** MP4 and QuickTime name themselves in their fifth to eighth byte, WebM in its first four. */
const isFilm = (head: Uint8Array) =>
  Buffer.from(head.subarray(4, 8)).toString('latin1') === 'ftyp' ||
  Buffer.from(head.subarray(0, 4)).toString('hex') === '1a45dfa3';
