import { generateVaviMagicImagesMutationRequestSubjectEnum as SUBJECTS } from '@corvanta/shared/src/api/valueSets/generateVaviMagicImagesMutationRequestSubjectEnum.generated';
import { mayHoldGarminData } from '@corvanta/shared/src/health/withoutGarminData';
import { VAVI_MEDIA_DESCRIPTION } from '@corvanta/shared/src/media/storyMedia';
import { openActivityRows } from '../../activity/activityRows.ts';
import { authenticate } from '../../account/authenticate.ts';
import { answer } from '../../api/answer.ts';
import { withAddresses } from '../../api/content/content.ts';
import type { ServerContext, ServerModule } from '../../context.ts';
import { readChoice, readOptionalText, readRecord, readText } from '../../api/input.ts';
import { openMediaAssets } from '../../uploads/mediaAssets.ts';
import { Refusal } from '../../api/refusal.ts';
import { serve } from '../../api/route.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import { readInThread } from '../../utils/threads/inThread.ts';
import { openConnections } from '../../health/wearables/connections.ts';
import type { Painting } from './paintPhoto.ts';

const PAINTING = new URL('./paintThread.ts', import.meta.url);
const MOST_MS = 30_000;

/** Finished pictures of a photo and what was trained. This server can't paint: it prints the photo in other inks. */
export const magicImages: ServerModule = {
  routes: (api, context) => {
    const assets = openMediaAssets(context);
    const readSubject = openSubjects(context);

    serve(api, 'generateVaviMagicImages', async (request) => {
      const { userId } = authenticate(request);
      const body = readRecord(request.body);
      const subject = readSubject(userId, body);
      // What the request says of its data's source doesn't count.
      if (mayHoldGarminData(subject) && !openConnections(context).readChoices(userId).hasAiConsent) {
        const code = 'garmin_ai_consent_required';
        throw new Refusal(403, 'Garmin data needs your consent before AI may use it.', code, { code });
      }
      const photo = Buffer.from(readText(body, 'photoBase64'), 'base64');
      const way = readOptionalText(body, 'routeImageBase64');
      const sent: Painting = { photo, way: way ? Buffer.from(way, 'base64') : null };
      if (context.moods.noImages) return answer([]);
      const pictures = await readInThread<Uint8Array[]>(userId, PAINTING, sent, MOST_MS).catch(() => {
        throw new Refusal(400, 'This photo can’t be read.', 'unreadable_photo');
      });
      const description = {
        mediaType: 'GENERAL',
        fileName: 'vidid-urud.jpg',
        fileFormat: 'image/jpeg',
        description: VAVI_MEDIA_DESCRIPTION,
      };
      return answer(pictures.map((bytes) => withAddresses(assets.keep(userId, description, bytes), request)));
    });
  },
};

/** What the pictures are about. What isn't the caller's own counts as missing. */
function openSubjects(context: ServerContext) {
  const rows = openSyncRows(context);
  const activities = openActivityRows(context);
  return (userId: string, body: Record<string, unknown>) => {
    if (readChoice(body, 'subject', Object.values(SUBJECTS)) === 'workout') {
      const workout = rows.read(userId, 'workouts', readText(body, 'workoutId'));
      if (workout) return workout;
      throw new Refusal(404, 'This workout is not there.', 'unknown_workout');
    }
    const id = readText(body, 'fitnessActivityId');
    if (activities.isThere(id) && activities.ownerOf(id) === userId) {
      return activities.require(userId, id, 'read');
    }
    // It may still be on its way from the phone.
    const code = 'fitness_activity_required';
    throw new Refusal(409, 'This activity is still being saved.', code, { code });
  };
}
