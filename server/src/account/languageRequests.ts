import { authenticate } from '../account/authenticate.ts';
import { answer } from '../api/answer.ts';
import type { ServerModule } from '../context.ts';
import { badInput, readRecord, readText } from '../api/input.ts';
import { serve } from '../api/route.ts';

const LANGUAGE_CODE = /^[a-z]{2,3}(-[A-Za-z0-9]{2,8})?$/;
const MOST_LETTERS = 60;

/** Which languages people would like the app to speak: each counts once for each person. */
export const languageRequests: ServerModule = {
  schema: `
    CREATE TABLE IF NOT EXISTS language_requests (
      user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
      language_code TEXT NOT NULL,
      language_name TEXT NOT NULL,
      requested_at INTEGER NOT NULL,
      PRIMARY KEY (user_id, language_code)
    ) STRICT;`,

  routes: (api, { database, now }) => {
    serve(api, 'requestLanguage', (request) => {
      const { userId } = authenticate(request);
      const body = readRecord(request.body);
      const code = readText(body, 'languageCode');
      if (!LANGUAGE_CODE.test(code)) throw badInput('languageCode', 'must look like "fr-FR"');
      const name = readText(body, 'languageName').slice(0, MOST_LETTERS);
      database
        .prepare('INSERT OR IGNORE INTO language_requests VALUES (?, ?, ?, ?)')
        .run(userId, code, name, now());
      return answer();
    });
  },
};
