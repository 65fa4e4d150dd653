import { answer } from './answer.ts';
import type { ServerModule } from '../context.ts';
import { badInput, readRecord } from './input.ts';
import { serve } from './route.ts';

const KEPT_UPLOADS = 1000;

/** Keeps the newest logs that phones have uploaded, for developers to read. */
export const diagnostics: ServerModule = {
  schema: `
    CREATE TABLE IF NOT EXISTS client_logs (
      upload_id INTEGER PRIMARY KEY AUTOINCREMENT,
      received_at INTEGER NOT NULL,
      upload TEXT NOT NULL
    ) STRICT;`,

  farewell: ({ database }) => {
    const forget = database.prepare('DELETE FROM client_logs WHERE instr(upload, ?)');
    return ({ userId }) => void forget.run(userId);
  },

  routes: (api, { database, now }) => {
    serve(api, 'uploadClientDiagnosticsLogs', (request) => {
      const upload = readRecord(request.body);
      if (!Array.isArray(upload.entries)) throw badInput('entries', 'must be a list');
      database
        .prepare('INSERT INTO client_logs (received_at, upload) VALUES (?, ?)')
        .run(now(), JSON.stringify(upload));
      database
        .prepare('DELETE FROM client_logs WHERE upload_id <= (SELECT max(upload_id) FROM client_logs) - ?')
        .run(KEPT_UPLOADS);
      return answer();
    });
  },
};
