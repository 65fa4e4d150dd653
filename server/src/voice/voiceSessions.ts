import { randomUUID } from 'node:crypto';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../api/answer.ts';
import type { ServerContext, ServerModule } from '../context.ts';
import { readCount, readRecord } from '../api/input.ts';
import { Refusal } from '../api/refusal.ts';
import { serve } from '../api/route.ts';
import type { SpeechSettings } from './SpeechSettings.ts';
import { issueTicket } from './speechTickets.ts';

const SERVICE = 'https://api.openai.com';
const VALID_S = 60;

/** Conversations with the assistant. People get a right to one connection each, never the server's own key. */
export const voiceSessions: ServerModule = {
  schema: `CREATE TABLE IF NOT EXISTS voice_sessions (
    id TEXT PRIMARY KEY,
    user_id TEXT NOT NULL,
    started_at INTEGER NOT NULL,
    seconds_used INTEGER NOT NULL DEFAULT 0,
    tool_calls INTEGER NOT NULL DEFAULT 0,
    end_reason TEXT
  )`,
  farewell: ({ database }) => {
    const forget = database.prepare('DELETE FROM voice_sessions WHERE user_id = ?');
    return ({ userId }) => void forget.run(userId);
  },

  routes(api, context) {
    serve(api, 'startVoiceSession', async (request) => {
      const { userId } = authenticate(request);
      if (!context.speech) {
        throw new Refusal(503, 'This server has no speech service.', 'no_speech_service');
      }
      const credential = await mint(context.speech, context);
      const voiceSessionId = randomUUID();
      context.database
        .prepare('INSERT INTO voice_sessions (id, user_id, started_at) VALUES (?, ?, ?)')
        .run(voiceSessionId, userId, context.now());
      return answer({ voiceSessionId, ...credential });
    });

    serve(api, 'reportVoiceUsage', (request) => {
      const { userId } = authenticate(request);
      const { voiceSessionId = '' } = request.params as { voiceSessionId?: string };
      const report = readRecord(request.body);
      const { changes } = context.database
        .prepare(
          'UPDATE voice_sessions SET seconds_used = ?, tool_calls = ?, end_reason = ? WHERE id = ? AND user_id = ?',
        )
        .run(
          readCount(report, 'secondsUsed'),
          readCount(report, 'toolCallCount'),
          report.ended === true ? (report.endReason === 'error' ? 'error' : 'user') : null,
          voiceSessionId,
          userId,
        );
      if (changes === 0) throw new Refusal(404, 'There is no such voice session.', 'no_voice_session');
      return answer({});
    });
  },
};

/** `speechUrl` is where the app connects. */
async function mint(speech: SpeechSettings, { now }: ServerContext) {
  if (speech.by === 'stand-in') {
    return { clientSecret: issueTicket(now()), model: 'stand-in', speechUrl: '/speech' };
  }
  const { key, model } = speech;
  const reply = await fetch(`${SERVICE}/v1/realtime/client_secrets`, {
    method: 'POST',
    headers: { Authorization: `Bearer ${key}`, 'Content-Type': 'application/json' },
    body: JSON.stringify({
      expires_after: { anchor: 'created_at', seconds: VALID_S },
      session: { type: 'realtime', model },
    }),
  }).catch(() => null);
  const secret: unknown = reply?.ok ? await reply.json() : null;
  if (!isRecord(secret) || typeof secret.value !== 'string') {
    throw new Refusal(502, 'The speech service gives no access now.', 'speech_service_refused');
  }
  return { clientSecret: secret.value, model, speechUrl: SERVICE };
}
