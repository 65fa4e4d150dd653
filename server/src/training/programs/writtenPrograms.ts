import type { ProgramProgress } from '@corvanta/shared/src/training/programs/ProgramProgress';
import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { openAccess } from '../../access/access.ts';
import { FORMER_PERSON } from '../../account/deleteAccount.ts';
import type { Leaver, ServerContext } from '../../context.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';

export const writtenProgramsSchema = `
  CREATE TABLE IF NOT EXISTS written_programs (
    program_id TEXT PRIMARY KEY,
    author_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE
  ) STRICT;
  CREATE TABLE IF NOT EXISTS written_program_days (
    workout_id TEXT PRIMARY KEY,
    program_id TEXT NOT NULL REFERENCES written_programs ON DELETE CASCADE
  ) STRICT;`;

export type WrittenProgram = WorkoutProgram & { workoutProgramId: string };

/** Programs that people have written. Everybody who follows one has a copy among their synced records. */
export const openWrittenPrograms = oncePerServer((context: ServerContext) => {
  const { database } = context;
  const rows = openSyncRows(context);
  const access = openAccess(context);
  const findAuthor = database.prepare('SELECT author_id FROM written_programs WHERE program_id = ?');
  const listOfAuthor = database.prepare('SELECT program_id FROM written_programs WHERE author_id = ?');
  const handOver = database.prepare('UPDATE written_programs SET author_id = ? WHERE author_id = ?');
  const findProgramOfDay = database.prepare(
    'SELECT program_id FROM written_program_days WHERE workout_id = ?',
  );
  const addProgram = database.prepare(
    'INSERT OR IGNORE INTO written_programs (program_id, author_id) VALUES (?, ?)',
  );
  const forgetDays = database.prepare('DELETE FROM written_program_days WHERE program_id = ?');
  const addDay = database.prepare('INSERT INTO written_program_days (workout_id, program_id) VALUES (?, ?)');
  const listReaders = database.prepare(
    `SELECT user_id FROM sync_rows WHERE table_name = 'workout_programs' AND row_id = ? AND NOT is_deleted`,
  );

  const authorOf = (programId: string) => findAuthor.get(programId)?.author_id as string | undefined;

  /** A draft is there for its author alone, and for those who follow it since it was public. */
  const read = (readerId: string, programId: string): WrittenProgram | undefined => {
    const authorId = authorOf(programId);
    if (!authorId) return undefined;
    const program = rows.read(authorId, 'workout_programs', programId);
    // Whoever follows a program that its author has deleted keeps their copy.
    if (!program) return rows.read(readerId, 'workout_programs', programId);
    const shownTo = program.publishedAt ? 'everybody' : null;
    const written = { subject: 'programs', userId: authorId, recordId: programId, shownTo } as const;
    return access.may(readerId, 'see', written) ? program : undefined;
  };

  return {
    authorOf,
    read,
    /** Those who follow what somebody has written go on with it, without the name. */
    withoutAuthor({ userId }: Leaver) {
      const nobody = { createdBy: null, creatorProfile: null };
      for (const { program_id: id } of listOfAuthor.all(userId)) {
        for (const copy of rows.listCopies('workout_programs', String(id))) {
          const program = JSON.parse(copy.payload) as WorkoutProgram;
          rows.put(copy.userId, 'workout_programs', copy.id, JSON.stringify({ ...program, ...nobody }));
        }
        for (const copy of rows.listCopies('user_program_progress', String(id))) {
          const { workoutProgram, ...progress } = JSON.parse(copy.payload) as ProgramProgress;
          const kept = { ...progress, workoutProgram: workoutProgram && { ...workoutProgram, ...nobody } };
          rows.put(copy.userId, 'user_program_progress', copy.id, JSON.stringify(kept));
        }
      }
      handOver.run(FORMER_PERSON, userId);
    },
    /** Makes somebody else the author of everything that one has written. */
    handOver: (authorId: string, heirId: string) => void handOver.run(heirId, authorId),
    /** All by one author that the reader may see. */
    list: (readerId: string, authorId: string): WrittenProgram[] =>
      listOfAuthor
        .all(authorId)
        .map(({ program_id: id }) => String(id))
        .filter((id) => rows.findLive(authorId, 'workout_programs', id))
        .flatMap((id) => read(readerId, id) ?? []),
    /** The program that a workout is a day of. */
    readByDay: (readerId: string, workoutId: string) =>
      read(readerId, String(findProgramOfDay.get(workoutId)?.program_id)),
    readDay(readerId: string, workoutId: string): (Workout & { workoutId: string }) | undefined {
      const program = this.readByDay(readerId, workoutId);
      const days = program?.programWeeks?.flatMap((week) => week.workoutProgramDays ?? []);
      const day = days?.find((one) => one.workoutId === workoutId);
      return day && { creatorProfile: program?.creatorProfile ?? null, ...day, workoutId };
    },
    /** Takes it from its author alone, who no longer follows it either. */
    remove: (authorId: string, programId: string) =>
      inTransaction(context, () => {
        rows.remove(authorId, 'user_program_progress', programId);
        rows.remove(authorId, 'workout_programs', programId);
      }),
    /** Stores it for the author and all who follow it. */
    save(authorId: string, program: WrittenProgram) {
      const { workoutProgramId: id } = program;
      addProgram.run(id, authorId);
      forgetDays.run(id);
      for (const week of program.programWeeks ?? []) {
        for (const { workoutId } of week.workoutProgramDays ?? []) if (workoutId) addDay.run(workoutId, id);
      }
      const readers = new Set([authorId, ...listReaders.all(id).map(({ user_id }) => String(user_id))]);
      for (const readerId of readers) {
        // Whoever has parted from the author keeps the program as it was.
        if (access.is('apart', readerId, authorId)) continue;
        rows.put(readerId, 'workout_programs', id, JSON.stringify(program));
      }
    },
  };
});
