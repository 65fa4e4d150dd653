import { normalizeName } from '@corvanta/shared/src/training/exercises/search/normalizeName';
import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import { capturePayloadSizeEvent } from '../capturePayloadSizeEvent';
import { getRowsByIds } from '../conventionRows';
import { createRowReader } from '../createRowReader';
import { database } from '../database';
import { MAX_STORED_PAYLOAD_CHARS, maybeCompressPayloadString } from '../payloadCompression';
import { sanitizeLike, sortBy, take, where } from '../record/clauses';
import type { Live } from '../record/live';
import type { Change } from '../record/types';
import {
  clearTablePermanently,
  parseJsonSafely,
  prepareBatchUpdate,
  prepareSave,
  toEpochMs,
} from '../rowFunctions';
import type { LocalRow, LocalTables } from '../schema';
import { surroundings } from '../surroundings';
import { dedupeKeepLastByKey } from '../dedupeKeepLastByKey';
import type { LocalSyncStatus } from '../syncTypes';

type ProgramRow = LocalRow<'workout_programs'>;

const programRows = database.get('workout_programs');
const OBSERVED = [
  'payload',
  'updated_at',
  'local_sync_status',
  'is_owned_by_current_user',
  'is_referenced_by_active_progress',
] as const;

interface ProgramFlags {
  isOwnedByCurrentUser?: boolean;
  isReferencedByActiveProgress?: boolean;
}

interface SaveOptions extends ProgramFlags {
  updatedAt?: string | number | null;
  syncStatus?: LocalSyncStatus;
}

export interface PulledPrograms {
  updated?: readonly (ProgramFlags & { updatedAt?: string | null; payloadJson?: string | null })[];
  deleted?: readonly string[];
}

export interface LocalWorkoutProgramDetail {
  program: WorkoutProgram;
  localSyncStatus: string;
  /** The person has edited it on this device, which keeps its own version. */
  isDirty: boolean;
}

export interface LocalWorkoutProgramsQuery {
  search?: string;
  ownedOnly?: boolean;
  referencedOnly?: boolean;
  ids?: readonly string[];
}

export const observeLocalWorkoutPrograms = (
  query: LocalWorkoutProgramsQuery = {},
): Live<LocalWorkoutProgramDetail[]> =>
  buildLocalWorkoutProgramsQuery(query).observeWithColumns(OBSERVED).map(createRowReader(toDetail));

function buildLocalWorkoutProgramsQuery({
  search = '',
  ownedOnly,
  referencedOnly,
  ids,
}: LocalWorkoutProgramsQuery) {
  const searched = normalizeName(search.trim());
  return programRows.query(
    where('deleted_at', '=', 0),
    ...(ownedOnly ? [where('is_owned_by_current_user', '=', true)] : []),
    ...(referencedOnly ? [where('is_referenced_by_active_progress', '=', true)] : []),
    ...(ids ? [where('workout_program_id', 'in', ids)] : []),
    ...(searched ? [where('program_title_normalized', 'like', `%${sanitizeLike(searched)}%`)] : []),
    sortBy('updated_at', 'desc'),
  );
}

const liveProgram = (workoutProgramId: string) =>
  programRows.query(
    where('workout_program_id', '=', workoutProgramId.trim()),
    where('workout_program_id', '!=', ''),
    where('deleted_at', '=', 0),
    take(1),
  );

export const observeLocalWorkoutProgramById = (
  workoutProgramId: string,
): Live<LocalWorkoutProgramDetail | null> =>
  liveProgram(workoutProgramId)
    .observeWithColumns(OBSERVED)
    .map(([row]) => (row ? toDetail(row) : null));

export async function getLocalWorkoutProgramById(workoutProgramId: string): Promise<WorkoutProgram | null> {
  const [row] = await liveProgram(workoutProgramId).fetch();
  return row ? parseJsonSafely<WorkoutProgram>(row.payload) : null;
}

function toDetail(row: ProgramRow): LocalWorkoutProgramDetail | null {
  const program = parseJsonSafely<WorkoutProgram>(row.payload);
  const localSyncStatus = row.localSyncStatus || 'synced';
  return program && { program, localSyncStatus, isDirty: localSyncStatus === 'local_only' };
}

export async function getWorkoutProgramSyncStats() {
  const count = (...conditions: Parameters<typeof programRows.query>) =>
    programRows.query(where('deleted_at', '=', 0), ...conditions).fetchCount();
  const [total, owned, referenced, localOnly] = await Promise.all([
    count(),
    count(where('is_owned_by_current_user', '=', true)),
    count(where('is_referenced_by_active_progress', '=', true)),
    count(where('local_sync_status', '=', 'local_only')),
  ]);
  return { total, owned, referenced, localOnly };
}

/** Keeps an edit made on this device, unless the status says that the server has it. */
export async function saveLocalWorkoutProgram(
  program: WorkoutProgram,
  options: SaveOptions = {},
): Promise<void> {
  const id = program.workoutProgramId?.trim();
  const payload = id && encodeProgram(program);
  if (!id || !payload) return;
  await database.write(async () => {
    const row = (await getProgramRowsByIds([id])).get(id);
    const change = hydrateProgramRow(program, payload, { syncStatus: 'local_only', ...options }, row);
    await database.batch([prepareSave(programRows, row, change)]);
  });
}

/**
 * Stores what the server sent. Of a program that was edited here it only takes the fields that the server decides.
 */
export async function applyWorkoutProgramSyncChanges({
  updated = [],
  deleted = [],
}: PulledPrograms): Promise<void> {
  const entries = updated.flatMap((entry) => {
    const program = parseJsonSafely<WorkoutProgram>(entry.payloadJson);
    return program ? { ...entry, program } : [];
  });
  const pulled = dedupeKeepLastByKey(entries, ({ program }) => program.workoutProgramId);
  const deletedIds = deleted.filter(Boolean);
  if (pulled.length === 0 && deletedIds.length === 0) return;

  await database.write(async () => {
    const rows = await getProgramRowsByIds([
      ...pulled.map(({ program }) => program.workoutProgramId ?? ''),
      ...deletedIds,
    ]);
    const changes = pulled.flatMap(({ program, ...options }) => {
      const row = rows.get(program.workoutProgramId ?? '');
      if (row?.localSyncStatus === 'local_only') return prepareBatchUpdate(row, setFlags(options, row));
      const payload = encodeProgram(program);
      if (!payload) return [];
      const change = hydrateProgramRow(program, payload, { ...options, syncStatus: 'synced' }, row);
      return prepareSave(programRows, row, change);
    });
    const now = surroundings.now();
    const deletions = deletedIds.flatMap((id) => {
      const row = rows.get(id);
      if (!row || row.localSyncStatus === 'local_only') return [];
      return prepareBatchUpdate(row, (change) => (change.deletedAt = now));
    });
    await database.batch([...changes, ...deletions]);
  });
}

export const clearLocalWorkoutPrograms = () => clearTablePermanently('workout_programs');

const getProgramRowsByIds = (ids: readonly string[]) => getRowsByIds<ProgramRow>('workout_programs', ids);

/** Returns the text to store. If it is too long, reports that and returns null. */
function encodeProgram(program: WorkoutProgram): string | null {
  const payload = maybeCompressPayloadString(JSON.stringify(program));
  if (payload.length <= MAX_STORED_PAYLOAD_CHARS) return payload;
  capturePayloadSizeEvent('payload_row_skipped_too_large', 'error', {
    table: 'workout_programs',
    id: program.workoutProgramId ?? '',
    storedChars: payload.length,
    title: program.programTitle ?? null,
  });
  return null;
}

const hydrateProgramRow =
  (
    program: WorkoutProgram,
    payload: string,
    { syncStatus, updatedAt, ...flags }: SaveOptions & { syncStatus: LocalSyncStatus },
    stored: ProgramRow | undefined,
  ): Change<LocalTables['workout_programs']['columns']> =>
  (row) => {
    const recordTime = syncStatus === 'local_only' ? 0 : toEpochMs(program.updatedAt);
    row.workoutProgramId = program.workoutProgramId ?? '';
    row.programTitle = program.programTitle ?? '';
    row.programTitleNormalized = normalizeName(program.programTitle ?? '');
    row.creatorProfileId = program.creatorProfile?.creatorProfileId ?? '';
    setFlags(flags, stored)(row);
    row.updatedAt = toEpochMs(updatedAt) || recordTime || surroundings.now();
    row.deletedAt = 0;
    row.localSyncStatus = syncStatus;
    row.payload = payload;
  };

/** A flag that isn't given keeps its stored value. */
const setFlags =
  (flags: ProgramFlags, stored: ProgramRow | undefined): Change<LocalTables['workout_programs']['columns']> =>
  (row) => {
    row.isOwnedByCurrentUser = flags.isOwnedByCurrentUser ?? stored?.isOwnedByCurrentUser ?? false;
    row.isReferencedByActiveProgress =
      flags.isReferencedByActiveProgress ?? stored?.isReferencedByActiveProgress ?? false;
  };
