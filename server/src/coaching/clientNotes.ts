import type { ClientNote, ClientNoteContent } from '@corvanta/shared/src/coaching/client/ClientNote';
import {
  CLIENT_NOTE_LIMITS,
  clientNoteProblem,
  isSameNote,
} from '@corvanta/shared/src/coaching/client/clientNotes';
import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import type { FastifyRequest } from 'fastify';
import { answer } from '../api/answer.ts';
import type { ServerModule } from '../context.ts';
import { readDay, readRecord, readText } from '../api/input.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { Refusal } from '../api/refusal.ts';
import { serve } from '../api/route.ts';
import { textOrNull } from '../utils/textOrNull.ts';
import { readClient } from './readClient.ts';

/** What a coach writes down about a client, for nobody else. */
export const clientNotes: ServerModule = {
  schema: `
    CREATE TABLE IF NOT EXISTS client_notes (
      note_id TEXT PRIMARY KEY,
      coach_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
      client_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
      version INTEGER NOT NULL,
      note_date TEXT NOT NULL,
      title TEXT,
      body TEXT NOT NULL,
      is_pinned INTEGER NOT NULL,
      archived_at TEXT
    ) STRICT;
    CREATE INDEX IF NOT EXISTS client_notes_by_client ON client_notes (coach_id, client_id, note_date);`,

  routes: (api, context) => {
    const { database } = context;
    const find = database.prepare('SELECT * FROM client_notes WHERE note_id = ?');
    const list = database.prepare(
      `SELECT * FROM client_notes WHERE coach_id = ? AND client_id = ? AND (archived_at IS NOT NULL) = ?
       ORDER BY is_pinned DESC, note_date DESC, rowid DESC LIMIT ? OFFSET ?`,
    );
    const count = database.prepare(
      `SELECT count(*) AS total FROM client_notes
       WHERE coach_id = ? AND client_id = ? AND (archived_at IS NOT NULL) = ?`,
    );
    const write = database.prepare(
      `INSERT INTO client_notes VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?) ON CONFLICT (note_id) DO UPDATE SET
       version = excluded.version, note_date = excluded.note_date, title = excluded.title, body = excluded.body,
       is_pinned = excluded.is_pinned, archived_at = excluded.archived_at`,
    );

    const save = (request: FastifyRequest, note: ClientNote) => {
      const { coachId, client } = readClient(request);
      const { id, version, noteDate, title, body, isPinned, archivedAt = null } = note;
      const pin = Number(isPinned);
      write.run(id, coachId, client.userId, version, noteDate, title, body, pin, archivedAt);
      return answer(note);
    };
    const requireNote = (request: FastifyRequest): ClientNote => {
      const { coachId, client } = readClient(request);
      const row = find.get((request.params as { noteId?: string }).noteId ?? '');
      if (!row || row.coach_id !== coachId || row.client_id !== client.userId) {
        throw new Refusal(404, 'This note is not there.', 'unknown_note');
      }
      return toNote(row);
    };
    const requireVersion = (note: ClientNote, body: Record<string, unknown>) => {
      if (body.expectedVersion !== note.version) {
        throw new Refusal(409, 'This note changed somewhere else.', 'note_changed');
      }
    };

    serve(api, 'getCoachingClientNotes', (request) => {
      const { coachId, client } = readClient(request);
      const query = request.query as { archived?: string; page?: string };
      const isArchived = Number(query.archived === 'true');
      const { pageSize } = CLIENT_NOTE_LIMITS;
      const page = Math.max(1, Math.floor(Number(query.page)) || 1);
      const notes = list.all(coachId, client.userId, isArchived, pageSize, (page - 1) * pageSize);
      const total = Number(count.get(coachId, client.userId, isArchived)?.total ?? 0);
      return answer({ notes: notes.map(toNote), total });
    });

    serve(api, 'getCoachingClientNote', (request) => answer(requireNote(request)));

    serve(api, 'createCoachingClientNote', (request) => {
      const { coachId, client } = readClient(request);
      const body = readRecord(request.body);
      const id = readText(body, 'noteId');
      const content = readContent(body);
      return inTransaction(context, () => {
        const row = find.get(id);
        if (!row) return save(request, { id, version: 1, archivedAt: null, ...content });
        const known = toNote(row);
        // The phone asks again when it hasn't heard the answer.
        const isRepeat =
          row.coach_id === coachId && row.client_id === client.userId && isSameNote(known, content);
        if (!isRepeat) throw new Refusal(409, 'Another note is saved under this id.', 'note_exists');
        return answer(known);
      });
    });

    serve(api, 'updateCoachingClientNote', (request) => {
      const body = readRecord(request.body);
      const content = readContent(body);
      return inTransaction(context, () => {
        const known = requireNote(request);
        if (isSameNote(known, content)) return answer(known);
        requireVersion(known, body);
        return save(request, { ...known, ...content, version: known.version + 1 });
      });
    });

    serve(api, 'archiveCoachingClientNote', (request) => {
      const body = readRecord(request.body);
      const isArchived = body.archived !== false;
      return inTransaction(context, () => {
        const known = requireNote(request);
        if (Boolean(known.archivedAt) === isArchived) return answer(known);
        requireVersion(known, body);
        const archivedAt = isArchived ? new Date(context.now()).toISOString() : null;
        return save(request, { ...known, archivedAt, version: known.version + 1 });
      });
    });
  },
};

function readContent(body: Record<string, unknown>): ClientNoteContent {
  const content = {
    noteDate: readDay(body, 'noteDate'),
    title: typeof body.title === 'string' && body.title.trim() ? body.title.trim() : null,
    body: readText(body, 'body'),
    isPinned: body.isPinned === true,
  };
  const problem = clientNoteProblem(content);
  if (problem) throw new Refusal(400, inEnglish(problem), 'bad_input');
  return content;
}

const toNote = (row: Record<string, unknown>): ClientNote => ({
  id: String(row.note_id),
  noteDate: String(row.note_date),
  title: textOrNull(row.title),
  body: String(row.body),
  isPinned: row.is_pinned === 1,
  version: Number(row.version),
  archivedAt: textOrNull(row.archived_at),
});
