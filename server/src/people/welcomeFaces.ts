import { CONTENT_HOST } from '@corvanta/shared/src/media/contentHost';
import { answer } from '../api/answer.ts';
import { withAddresses } from '../api/content/content.ts';
import type { ServerModule } from '../context.ts';
import { serve } from '../api/route.ts';

const MOST_FACES = 36;

/** Strangers see the drawn faces of made-up people, and never somebody's photo. */
export const welcomeFaces: ServerModule = {
  routes: (api, { database }) => {
    // Authors of what the app comes with, and profiles that wait for their owners, can't be reached.
    const count = database.prepare(
      'SELECT count(*) AS people FROM accounts WHERE is_confirmed = 1 AND coalesce(email, phone) IS NOT NULL',
    );
    const drawn = database.prepare(
      `SELECT settings ->> '$.creatorProfile.profilePhoto.fileUrl' AS imageUrl FROM accounts
       WHERE is_confirmed = 1 AND imageUrl LIKE ? || 'faces/%' ORDER BY created_at, user_name LIMIT ?`,
    );
    serve(api, 'getWelcomeFaces', (request) => {
      const faces = drawn.all(CONTENT_HOST, MOST_FACES).map(({ imageUrl }) => ({
        imageUrl: String(imageUrl),
        thumbHash: null,
      }));
      return answer(withAddresses({ faces, memberCount: Number(count.get()?.people) }, request));
    });
  },
};
