/*
 * Turns submitted text into training programs by running the same plan reader several times, each
 * time settling open points differently. The three routes share one path: the text is read from
 * the request body, parsed under the account's weight unit and exercise list, and returned as an
 * ordered list of readings. That order matters, because classification, the suggested title and
 * the saved workout rest on the first reading alone, while a program import hands back the whole
 * list as candidates. Only the workout route stores anything here.
 */
import { randomUUID } from 'node:crypto';
import type {
  CanonicalProgram,
  ImportClassification,
  ProgramImportResult,
} from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import { withLoadsWritten } from '@corvanta/shared/src/training/progression/chosenLoads';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import type { FastifyRequest } from 'fastify';
import { requireAccount } from '../../account/accounts.ts';
import { authenticate } from '../../account/authenticate.ts';
import { answer } from '../../api/answer.ts';
import type { ServerModule } from '../../context.ts';
import { withAddresses } from '../../api/content/content.ts';
import { listVisibleExercises } from '../exercises/ownExercises.ts';
import { readOptionalText, readRecord } from '../../api/input.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { toDocument } from '../../utils/toDocument.ts';
import { serve } from '../../api/route.ts';
import { speakerFor } from '../../localization/speakerFor.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import type { IsExercise, Reading } from './values/Reading.ts';
import {
  USUAL_READING,
  createNameCheck,
  listTrainingDays,
  namedByWeight,
  namedWithoutGear,
  requireExercises,
  toImportedWorkout,
} from './importedWorkout.ts';
import { limitTime } from './limitTime.ts';
import { markPlan } from './marks/markPlan.ts';
import { readPlan } from './readPlan.ts';
import { readSource } from './readSource.ts';

/** Three readers who would disagree: of what is left open, one takes the least, one the most, one the middle. */
const READERS: Readonly<Record<string, Omit<Reading, 'weightUnit'>>> = {
  modest: USUAL_READING,
  eager: { pick: (_low, high) => high, offersChoice: true },
  literal: { pick: (low, high) => Math.floor((low + high) / 2), offersChoice: false },
};

/** Makes programs and workouts of what people paste, link and photograph. */
export const imports: ServerModule = {
  routes: (api, context) => {
    const rows = openSyncRows(context);

    const readAll = (request: FastifyRequest): [id: string, program: CanonicalProgram][] => {
      const { userId } = authenticate(request);
      const text = readSource(readRecord(request.body));
      // Applies to weights written without a unit; any setting other than 'imperial' counts as
      // kilograms.
      const weightUnit =
        requireAccount(context, userId).settings.measurementSystem === 'imperial' ? 'LB' : 'KG';
      const isExercise = createNameCheck(listVisibleExercises(rows, userId));
      return limitTime(() => readInAllWays(text, weightUnit, isExercise));
    };

    serve(api, 'classifyImportContent', (request) => {
      const [first] = readAll(request);
      return answer({ kind: classify(first?.[1]) } satisfies ImportClassification);
    });
    serve(api, 'createProgramImport', (request) => {
      const readings = readAll(request);
      const program = requireExercises(readings[0]?.[1]);
      const { description, document } = describe(program.programDescription ?? '');
      // An empty title falls through to the day names as well, since || treats '' like a missing
      // one.
      return answer({
        candidates: readings.map(([candidateId, canonicalProgram]) => ({ candidateId, canonicalProgram })),
        content: {
          programTitleSuggestion: program.programTitle || nameByDays(program),
          generatedDescription: description,
          tipTapJson: document,
          backgroundImageMediaAssetId: null,
        },
      } satisfies ProgramImportResult);
    });
    serve(api, 'createWorkoutImport', (request) => {
      const { userId } = authenticate(request);
      const { t } = speakerFor(readOptionalText(readRecord(request.body), 'language'));
      const program = requireExercises(readAll(request)[0]?.[1]);
      const workoutId = randomUUID();
      const createdAt = new Date(context.now()).toISOString();
      const read = toImportedWorkout(namedByWeight(program), listVisibleExercises(rows, userId), t);
      // The mapped workoutData and both timestamps come after the spread so that they win over
      // whatever read carries under those names.
      const workout: Workout = {
        workoutId,
        workoutType: 'Template',
        ...read,
        workoutData: (read.workoutData ?? []).map((entry) => withLoadsWritten(entry, context.now())),
        createdAt,
        updatedAt: createdAt,
      };
      // The row is keyed by the same id the workout holds inside. Addresses are added for the
      // answer only, so the stored JSON does not contain them.
      inTransaction(context, () => rows.put(userId, 'workouts', workoutId, JSON.stringify(workout)));
      return answer(withAddresses(workout, request));
    });
  },
};

function readInAllWays(
  text: string,
  weightUnit: Reading['weightUnit'],
  isExercise: IsExercise,
): [id: string, program: CanonicalProgram][] {
  // Marked once and shared, because the text may be read up to seven times below: three readers,
  // one comparison, three more readers.
  const lines = markPlan(text);
  const readWith = (reading: Reading) => namedWithoutGear(readPlan(text, reading, isExercise, lines), text);
  // Keeps the order of READERS, so 'modest' comes first. For a range of 8 to 11, 'eager' picks 11
  // and 'literal' picks 9, the floor of 9.5. The suffix keeps ids distinct, as in
  // 'modest-other-unit'.
  const readIn = (unit: Reading['weightUnit'], name = '') =>
    Object.entries(READERS).map(([id, reader]): [string, CanonicalProgram] => [
      id + name,
      readWith({ ...reader, weightUnit: unit }),
    ]);
  const readings = readIn(weightUnit);
  // Weights without a unit are read both ways, as often each: nobody can outvote the person who knows.
  const otherUnit = weightUnit === 'KG' ? 'LB' : 'KG';
  // Compares the usual reading in both units. Equal JSON means the unit changed nothing, so three
  // candidates are enough; otherwise there are six, with the account's own unit still in front.
  const isSame =
    JSON.stringify(readings[0]?.[1]) ===
    JSON.stringify(readWith({ ...USUAL_READING, weightUnit: otherUnit }));
  return isSame ? readings : [...readings, ...readIn(otherUnit, '-other-unit')];
}

function classify(program: CanonicalProgram | undefined): ImportClassification['kind'] {
  const days = program ? listTrainingDays(program) : [];
  if (days.length === 0) return 'unknown';
  // "Three times a week" the same is still one workout.
  const isOne =
    program?.programWeeks.length === 1 &&
    new Set(days.map(({ workoutData }) => JSON.stringify(workoutData))).size === 1;
  // Only workoutData is compared, so days that differ just in title still make one workout. A
  // second week makes it a program even if its days repeat the first.
  return isOne ? 'workout' : 'program';
}

/** A first line in short, and what follows as a document, in which "Tips:" is a heading. */
function describe(text: string) {
  const lines = text.split('\n').filter(Boolean);
  const hasHeading = lines[0]?.endsWith(':') ?? false;
  // shift() removes the line from the list, so this must run before the rest is formatted and
  // counted. A single plain line thus becomes the description and leaves the document null.
  const description = hasHeading ? '' : (lines.shift() ?? '');
  // "Goal", "Tips:", "Sleep" gives the description "Goal" and the document "# Tips" followed by "-
  // Sleep"; the final trim drops the break before a leading heading.
  const written = lines.map((line) => (line.endsWith(':') ? `\n# ${line.slice(0, -1)}` : `- ${line}`));
  return { description, document: lines.length > 0 ? toDocument(written.join('\n').trim()) : null };
}

const MOST_NAMED = 4;

/** "Push, Pull, Legs" for a plan without a name. */
function nameByDays(program: CanonicalProgram): string | null {
  const titles = new Set(listTrainingDays(program).map(({ workoutTitle }) => workoutTitle ?? ''));
  // One bare label such as "Day 1" or "Monday" rejects the whole set. "Day 1 Push" passes, because
  // the pattern must match the entire title.
  const areNames = [...titles].every(
    (title) =>
      !/^(?:D(?:ay|ía) \w+|\w+day|lunes|martes|miércoles|jueves|viernes|sábado|domingo)$/i.test(title),
  );
  // Repeats count once: Push, Pull, Legs done twice a week is three titles, while five different
  // ones give null.
  return areNames && titles.size <= MOST_NAMED ? [...titles].join(', ') : null;
}
