/*
 * Keeps the notes and photos that a gym's staff hold on its members in two SQLite tables, and
 * turns rows into the shared shapes. The statements are prepared when the store is opened, and the
 * returned methods close over them. Ids come with the request, so the same request may arrive
 * twice: a known note is overwritten, a known photo is left alone. An id already held by another
 * member is refused before anything is written. What was added is read back, so the caller gets
 * what is really stored.
 */
import type {
  MemberNote,
  MemberPhoto,
  NewMemberNote,
  NewMemberPhoto,
} from '@corvanta/shared/src/gyms/members/MemberFile';
import type { ServerContext } from '../../context.ts';
import { Refusal } from '../../api/refusal.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';
import { textOrNull } from '../../utils/textOrNull.ts';

/**
 * Times are in milliseconds and flags are 0 or 1, since a STRICT table has no type for dates or
 * booleans. The inserts below name no columns, so they depend on this column order.
 */
export const filesSchema = `
  CREATE TABLE IF NOT EXISTS gym_member_notes (
    note_id TEXT PRIMARY KEY,
    member_id TEXT NOT NULL REFERENCES gym_members ON DELETE CASCADE,
    author_name TEXT NOT NULL,
    created_at INTEGER NOT NULL,
    pinned INTEGER NOT NULL,
    body TEXT NOT NULL
  ) STRICT;
  CREATE INDEX IF NOT EXISTS gym_member_notes_by_member ON gym_member_notes (member_id);
  CREATE TABLE IF NOT EXISTS gym_member_photos (
    photo_id TEXT PRIMARY KEY,
    member_id TEXT NOT NULL REFERENCES gym_members ON DELETE CASCADE,
    image_url TEXT NOT NULL,
    kind TEXT NOT NULL,
    label TEXT,
    is_desk_photo INTEGER NOT NULL,
    created_at INTEGER NOT NULL
  ) STRICT;
  CREATE INDEX IF NOT EXISTS gym_member_photos_by_member ON gym_member_photos (member_id);`;

const otherRequest = () => new Refusal(409, 'This request was made for something else.', 'other_request');

/** What a gym's staff write down of its members, and the photos by which they know them. */
export const openFiles = oncePerServer(({ database, now }: ServerContext) => {
  // Pinned notes come first, then the newest. The rowid settles ties between notes of the same
  // millisecond, the later insert first.
  const notesOf = database.prepare(
    'SELECT * FROM gym_member_notes WHERE member_id = ? ORDER BY pinned DESC, created_at DESC, rowid DESC',
  );
  const findNote = database.prepare('SELECT * FROM gym_member_notes WHERE note_id = ?');
  // A conflict on note_id changes only pinned and body. The first author, the creation time and
  // the member stay, whoever sends the note again.
  const putNote = database.prepare(
    `INSERT INTO gym_member_notes VALUES (?, ?, ?, ?, ?, ?)
     ON CONFLICT DO UPDATE SET pinned = excluded.pinned, body = excluded.body`,
  );
  const removeNote = database.prepare('DELETE FROM gym_member_notes WHERE note_id = ? AND member_id = ?');
  const photosOf = database.prepare(
    'SELECT * FROM gym_member_photos WHERE member_id = ? ORDER BY is_desk_photo DESC, created_at DESC',
  );
  const findPhoto = database.prepare('SELECT * FROM gym_member_photos WHERE photo_id = ?');
  // The literal 0 is is_desk_photo: a photo starts unchosen, and chooseDeskPhoto marks it
  // afterwards.
  const insertPhoto = database.prepare('INSERT INTO gym_member_photos VALUES (?, ?, ?, ?, ?, 0, ?)');
  const removePhoto = database.prepare('DELETE FROM gym_member_photos WHERE photo_id = ? AND member_id = ?');
  // One statement marks the chosen photo and unmarks the member's others, so two are never marked
  // at once. With photos a, b and c, choosing b gives 0, 1, 0. An id the member doesn't have gives
  // 0 for all.
  const choosePhoto = database.prepare(
    'UPDATE gym_member_photos SET is_desk_photo = (photo_id = ?) WHERE member_id = ?',
  );

  // A table name can't be a bound parameter, so it is put into the text from this fixed list.
  const forget = ['gym_member_notes', 'gym_member_photos'].map((table) =>
    database.prepare(`DELETE FROM ${table} WHERE member_id = ?`),
  );

  const chooseDeskPhoto = (memberId: string, photoId: string) => void choosePhoto.run(photoId, memberId);

  return {
    notes: (memberId: string) => notesOf.all(memberId).map(toNote),
    /** In place of the one that has its id. */
    addNote(memberId: string, authorName: string, { noteId, body, pinned }: NewMemberNote): MemberNote {
      // Without this check the upsert would rewrite the note of another member, since its conflict
      // is on note_id alone.
      const known = findNote.get(noteId);
      if (known && known.member_id !== memberId) throw otherRequest();
      putNote.run(noteId, memberId, authorName, now(), Number(pinned), body);
      return toNote(findNote.get(noteId) ?? {});
    },
    removeNote: (memberId: string, noteId: string) => void removeNote.run(noteId, memberId),

    photos: (memberId: string) => photosOf.all(memberId).map(toPhoto),
    addPhoto(
      memberId: string,
      { photoId, kind, label, setAsPrimaryDeskPhoto }: Omit<NewMemberPhoto, 'imageUrl'>,
      /** Called once it is certain that the photo is new. Gives its short address. */
      keepPicture: () => string,
    ): MemberPhoto {
      // A repeat for the same member changes nothing, neither the label nor the desk photo, and
      // keepPicture isn't called, so no picture is stored twice.
      const known = findPhoto.get(photoId);
      if (known && known.member_id !== memberId) throw otherRequest();
      if (!known) {
        // The arguments are evaluated before the insert runs, so if keepPicture throws, no row is
        // written. An empty label is stored as null.
        insertPhoto.run(photoId, memberId, keepPicture(), kind, label || null, now());
        if (setAsPrimaryDeskPhoto) chooseDeskPhoto(memberId, photoId);
      }
      return toPhoto(findPhoto.get(photoId) ?? {});
    },
    chooseDeskPhoto,
    /** All notes and photos. Gives the pictures that nothing leads to any more. */
    forget(memberId: string): string[] {
      // The addresses must be read before the deletes, which take away the rows that hold them.
      const pictures = photosOf.all(memberId).map(({ image_url: address }) => String(address));
      for (const statement of forget) statement.run(memberId);
      return pictures;
    },
    removePhoto: (memberId: string, photoId: string) => void removePhoto.run(photoId, memberId),
  };
});

/**
 * An empty row doesn't become a blank note: its missing time gives an invalid date, and
 * toISOString throws.
 */
const toNote = (row: Record<string, unknown>): MemberNote => ({
  noteId: String(row.note_id),
  authorName: String(row.author_name),
  createdAt: new Date(Number(row.created_at)).toISOString(),
  pinned: row.pinned === 1,
  body: String(row.body),
});

const toPhoto = (row: Record<string, unknown>): MemberPhoto => ({
  photoId: String(row.photo_id),
  kind: row.kind as MemberPhoto['kind'],
  label: textOrNull(row.label),
  imageUrl: String(row.image_url),
  isPrimaryDeskPhoto: row.is_desk_photo === 1,
  createdAt: new Date(Number(row.created_at)).toISOString(),
});
