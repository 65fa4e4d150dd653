import { randomUUID } from 'node:crypto';
import { createExerciseCatalogSearch } from '@corvanta/shared/src/exercises/createExerciseCatalogSearch';
import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { normalizeExerciseNameCanonical } from '@corvanta/shared/src/exercises/searchWords';
import type {
  CanonicalProgram,
  ImportClassification,
  ImportedEntry,
  ProgramImportResult,
} from '@corvanta/shared/src/program-import/CanonicalProgram';
import { fitToExercise } from '@corvanta/shared/src/program-import/fitToExercise';
import { toStoredProgram } from '@corvanta/shared/src/program-import/toStoredProgram';
import type { Workout, WorkoutDataEntry } from '@corvanta/shared/src/workout/Workout';
import type { FastifyRequest } from 'fastify';
import { requireAccount } from '../account/accounts.ts';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../answer.ts';
import type { ServerModule } from '../context.ts';
import { withAddresses } from '../exercises/content.ts';
import { listVisibleExercises } from '../exercises/ownExercises.ts';
import { readRecord } from '../input.ts';
import { inTransaction } from '../inTransaction.ts';
import { toDocument } from '../library/toDocument.ts';
import { toEntries } from '../programs/programPayload.ts';
import { Refusal } from '../refusal.ts';
import { serve } from '../routes/route.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import type { Reading } from './exerciseLine.ts';
import { readPlan } from './readPlan.ts';
import { readSource } from './readSource.ts';

/** Three readers who would disagree: one goes by the letter, one by what is usual, one takes the middle. */
const READERS: Readonly<Record<string, Omit<Reading, 'weightUnit'>>> = {
  literal: { pick: (low) => low, swapsManySets: false, offersChoice: true },
  usual: { pick: (_low, high) => high, swapsManySets: true, offersChoice: true },
  middle: { pick: (low, high) => Math.floor((low + high) / 2), swapsManySets: true, offersChoice: false },
};

/** Makes programs and workouts of what people paste, link and photograph. */
export const imports: ServerModule = {
  routes: (api, context) => {
    const rows = openSyncRows(context);

    const readAll = (request: FastifyRequest): [id: string, program: CanonicalProgram][] => {
      const { userId } = authenticate(request);
      const text = readSource(readRecord(request.body));
      const names = new Set(
        listVisibleExercises(rows, userId)
          .flatMap((one) => [one, ...(one.exerciseTranslations ?? [])])
          .map(({ exerciseName }) => normalizeExerciseNameCanonical(exerciseName)),
      );
      const weightUnit =
        requireAccount(context, userId).settings.measurementSystem === 'imperial' ? 'LB' : 'KG';
      const isExercise = (name: string) => names.has(normalizeExerciseNameCanonical(name));
      return Object.entries(READERS).map(([id, reader]) => [
        id,
        readPlan(text, { ...reader, weightUnit }, isExercise),
      ]);
    };

    serve(api, 'classifyImportContent', (request) => {
      const [first] = readAll(request);
      return answer({ kind: classify(first?.[1]) } satisfies ImportClassification);
    });
    serve(api, 'createProgramImport', (request) => {
      const readings = readAll(request);
      const program = requireExercises(readings[0]?.[1]);
      const [description = null, ...more] = program.programDescription?.split('\n') ?? [];
      return answer({
        candidates: readings.map(([candidateId, canonicalProgram]) => ({ candidateId, canonicalProgram })),
        content: {
          programTitleSuggestion: program.programTitle || nameByDays(program),
          generatedDescription: description,
          tipTapJson: more.length > 0 ? toDocument(more.join('\n\n')) : null,
          backgroundImageMediaAssetId: null,
        },
      } satisfies ProgramImportResult);
    });
    serve(api, 'createWorkoutImport', (request) => {
      const { userId } = authenticate(request);
      const program = toStoredProgram(requireExercises(readAll(request)[0]?.[1]));
      const search = createExerciseCatalogSearch(listVisibleExercises(rows, userId));
      const [day] = listDays(program);
      const workoutId = randomUUID();
      const createdAt = new Date(context.now()).toISOString();
      const workout: Workout = {
        workoutId,
        workoutType: 'Template',
        workoutTitle: program.programTitle || day?.workoutTitle || 'Imported Workout',
        workoutDescription: day?.workoutDescription ?? program.programDescription,
        workoutData: toEntries((day?.workoutData ?? []).map((entry) => toFound(entry, search))),
        createdAt,
        updatedAt: createdAt,
      };
      inTransaction(context, () => rows.put(userId, 'workouts', workoutId, JSON.stringify(workout)));
      return answer(withAddresses(workout, request));
    });
  },
};

const listDays = ({ programWeeks }: CanonicalProgram) =>
  programWeeks.flatMap((week) => week.workoutProgramDays ?? []);
const listTrainingDays = (program: CanonicalProgram) =>
  listDays(program).filter(({ workoutData }) => workoutData?.length);

function classify(program: CanonicalProgram | undefined): ImportClassification['kind'] {
  const days = program ? listTrainingDays(program).length : 0;
  if (days === 0) return 'unknown';
  return days === 1 ? 'workout' : 'program';
}

function requireExercises(program: CanonicalProgram | undefined): CanonicalProgram {
  if (program && listTrainingDays(program).length > 0) return program;
  throw new Refusal(422, 'No exercises were found in this.', 'no_exercises');
}

const MOST_NAMED = 4;

/** "Push, Pull, Legs" for a plan without a name. */
function nameByDays(program: CanonicalProgram): string | null {
  const titles = new Set(listTrainingDays(program).map(({ workoutTitle }) => workoutTitle ?? ''));
  const areNames = [...titles].every((title) => !/^(?:Day \d+|\w+day)$/.test(title));
  return areNames && titles.size <= MOST_NAMED ? [...titles].join(', ') : null;
}

/** The closest exercise, or a note for what isn't in the catalogue. */
function toFound(
  entry: ImportedEntry,
  search: (name: string, limit: number) => Exercise[],
): ImportedEntry | WorkoutDataEntry {
  const name = entry.choiceOptions?.[0]?.name ?? entry.exerciseName ?? '';
  const [found] = search(name, 1);
  if (found) {
    const { exerciseCode, exerciseName, exerciseMeasurements } = found;
    return fitToExercise({ ...entry, exerciseCode, exerciseName }, exerciseMeasurements ?? []);
  }
  return {
    workoutDataType: 'Callout',
    exerciseCode: `_CALLOUT_${entry.exerciseOrder}`,
    exerciseOrder: entry.exerciseOrder,
    exerciseName: name,
    ...(entry.exerciseNotes && { exerciseNotes: entry.exerciseNotes }),
  };
}
