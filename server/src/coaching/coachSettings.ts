import { type CoachSettings, LONGEST_WELCOME } from '@corvanta/shared/src/coaching/CoachSettings';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../answer.ts';
import type { ServerContext, ServerModule } from '../context.ts';
import { badInput, readList, readOptionalText, readRecord } from '../input.ts';
import { inTransaction } from '../inTransaction.ts';
import { Refusal } from '../refusal.ts';
import { serve } from '../routes/route.ts';
import { openRelationships } from './relationships.ts';

const MOST_THEMES = 100;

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
    ) STRICT;`,

  routes: (api, context) => {
    const read = openCoachSettings(context);
    const relationships = openRelationships(context);
    const writeMessage = context.database.prepare(
      `INSERT INTO coach_settings VALUES (?, ?)
       ON CONFLICT (coach_id) DO UPDATE SET welcome_message = excluded.welcome_message`,
    );
    const writeThemes = context.database.prepare('REPLACE INTO coach_themes VALUES (?, ?, ?)');

    serve(api, 'getCoachSettings', (request) => answer(read(authenticate(request).userId)));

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
      return inTransaction(context, () => {
        if ('welcomeMessage' in body) writeMessage.run(userId, message);
        writeThemes.run(userId, JSON.stringify(allowed ?? known.allowedThemes), start);
        return answer(read(userId));
      });
    });
  },
};

export function openCoachSettings({ database }: ServerContext) {
  const findMessage = database.prepare('SELECT welcome_message FROM coach_settings WHERE coach_id = ?');
  const findThemes = database.prepare('SELECT allowed, start FROM coach_themes WHERE coach_id = ?');
  return (coachId: string): CoachSettings => {
    const message = findMessage.get(coachId)?.welcome_message;
    const themes = findThemes.get(coachId);
    return {
      welcomeMessage: typeof message === 'string' ? message : null,
      allowedThemes: JSON.parse(String(themes?.allowed ?? '[]')) as string[],
      appTheme: typeof themes?.start === 'string' ? themes.start : null,
    };
  };
}
