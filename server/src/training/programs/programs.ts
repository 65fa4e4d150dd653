import { beginProgram } from '@corvanta/shared/src/training/programs/advanceProgramProgress';
import { joinProgramProgress } from '@corvanta/shared/src/training/programs/joinProgramProgress';
import type { ProgramProgress } from '@corvanta/shared/src/training/programs/ProgramProgress';
import { PLANNED_BREAK_ID, type ProgramTimeOff } from '@corvanta/shared/src/training/programs/programTimeOff';
import { readTimeOff } from '@corvanta/shared/src/training/programs/readTimeOff';
import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import type { FastifyRequest } from 'fastify';
import { authenticate } from '../../account/authenticate.ts';
import { answer } from '../../api/answer.ts';
import type { ServerModule } from '../../context.ts';
import { withAddresses } from '../../api/content/content.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { Refusal } from '../../api/refusal.ts';
import { openWrittenPrograms } from './writtenPrograms.ts';
import { answerPage, readPage } from '../../api/paging.ts';
import { serve } from '../../api/route.ts';
import { speakerOf } from '../../localization/speakerFor.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import { authorsSchema } from '../../account/authors.ts';
import { isRunningProgram } from './isRunningProgram.ts';
import { findLibraryProgram, getLibrary } from '../library/library.ts';

const DAY_MS = 24 * 60 * 60 * 1000;

/** Training programs, and where people stand in them. */
export const programs: ServerModule = {
  schema: authorsSchema,

  syncedTables: {
    /** Several people follow the same program, and each has a progress row under the program's id. */
    user_program_progress: {
      hasSharedIds: true,
      join: (stored, sent) => joinProgramProgress(stored as ProgramProgress, sent as ProgramProgress),
      clean: ({ programTimeOff, ...progress }) => ({
        ...progress,
        ...(programTimeOff !== undefined && { programTimeOff: readTimeOff(programTimeOff) ?? null }),
      }),
    },
    workout_programs: {
      open: (context) => {
        const rows = openSyncRows(context);
        return {
          describe({ id, userId, payload }, { creatorProfileId }) {
            const { creatorProfile } = JSON.parse(payload) as WorkoutProgram;
            const progress = rows.findLive(userId, 'user_program_progress', id);
            return {
              isOwnedByCurrentUser: creatorProfile?.creatorProfileId === creatorProfileId,
              isReferencedByActiveProgress: isRunningProgram(progress?.payload),
            };
          },
        };
      },
    },
  },

  follows: (context) => ({
    /** Programs are sent with whether they run. */
    user_program_progress(userId, changes) {
      const rows = openSyncRows(context);
      for (const { id, before, after } of changes) {
        const program = rows.findLive(userId, 'workout_programs', id);
        if (program && isRunningProgram(before) !== isRunningProgram(after)) rows.sendAgain(program);
      }
    },
  }),

  farewell: (context) => {
    const written = openWrittenPrograms(context);
    return (leaver) => written.withoutAuthor(leaver);
  },

  routes: (api, context) => {
    const rows = openSyncRows(context);
    const written = openWrittenPrograms(context);

    /** Finds a program by id or slug, including the caller's own. */
    const requireProgram = (request: FastifyRequest, identifier: string) => {
      const program =
        findLibraryProgram(identifier, speakerOf(request).language) ??
        written.read(authenticate(request).userId, identifier);
      if (!program) throw new Refusal(404, 'This program is not there.', 'unknown_program');
      return withAddresses(program, request);
    };
    const requireNamed = (request: FastifyRequest) =>
      requireProgram(request, (request.params as { programId: string }).programId);

    serve(api, 'getWorkoutPrograms', (request) => {
      const { sortBy, sortOrder } = request.query as { sortBy?: string; sortOrder?: string };
      const sorted = sortPrograms(
        getLibrary(speakerOf(request).language).programs,
        sortBy,
        sortOrder === 'asc',
      );
      const page = readPage(request.query);
      const shown = sorted.slice(page.offset, page.offset + page.size);
      return answerPage(withAddresses(shown, request), sorted.length, page);
    });
    serve(api, 'getWorkoutProgramById', (request) => answer(requireNamed(request)));
    serve(api, 'getWorkoutProgramByIdentifier', (request) =>
      answer(requireProgram(request, (request.params as { identifier: string }).identifier)),
    );
    serve(api, 'getWorkoutProgramByDayId', (request) => {
      const { dayId } = request.params as { dayId: string };
      const day = getLibrary().workouts.find(({ workoutId }) => workoutId === dayId);
      const own = written.readByDay(authenticate(request).userId, dayId);
      return answer(requireProgram(request, day?.workoutProgramId ?? own?.workoutProgramId ?? ''));
    });
    serve(api, 'getWorkoutProgramWeeks', (request) => answer(requireNamed(request).programWeeks ?? []));
    serve(api, 'getProgramResources', (request) =>
      answer(
        getLibrary(speakerOf(request).language).resources.get(requireNamed(request).workoutProgramId) ?? [],
      ),
    );

    serve(api, 'startProgram', (request) => {
      const { userId, creatorProfileId } = authenticate(request);
      const program = requireNamed(request);
      const { workoutProgramId: id } = program;
      const running = rows.findLive(userId, 'user_program_progress', id);
      if (running && isRunningProgram(running.payload)) return answer(JSON.parse(running.payload));
      const startedAt = new Date(context.now()).toISOString();
      const programTimeOff = planBreak(getLibrary().breaks.get(id), context.now());
      const progress = beginProgram(program, {
        startedAt,
        creatorProfileId,
        ...(programTimeOff && { programTimeOff }),
      });
      inTransaction(context, () => {
        // Among the person's own it works without a network.
        rows.put(userId, 'workout_programs', id, JSON.stringify(program));
        rows.put(userId, 'user_program_progress', id, JSON.stringify(progress));
      });
      // Their coach may have planned breaks in it.
      const begun = rows.findLive(userId, 'user_program_progress', id);
      return answer(begun ? JSON.parse(begun.payload) : progress);
    });
    serve(api, 'abandonProgram', (request) => {
      const { userId } = authenticate(request);
      const { programId } = request.params as { programId: string };
      const id = findLibraryProgram(programId)?.workoutProgramId ?? programId;
      // The device may have told of it by a sync already.
      if (rows.findLive(userId, 'user_program_progress', id)) {
        inTransaction(context, () => rows.remove(userId, 'user_program_progress', id));
      }
      return answer();
    });
  },
};

function planBreak(afterWeeks: number | undefined, now: number): ProgramTimeOff | undefined {
  if (!afterWeeks) return undefined;
  const toDay = (week: number) => new Date(now + week * 7 * DAY_MS).toISOString().slice(0, 10);
  const period = {
    timeOffId: PLANNED_BREAK_ID,
    title: 'Week off',
    startDate: toDay(afterWeeks),
    resumeOn: toDay(afterWeeks + 1),
  };
  return { version: 1, timeZone: 'UTC', periods: [period] };
}

/** The most watched first, unless something else is asked for. */
function sortPrograms(programs: readonly WorkoutProgram[], sortBy: string | undefined, isAscending: boolean) {
  const keyOf = (program: WorkoutProgram): string | number => {
    if (sortBy === 'programTitle') return program.programTitle ?? '';
    if (sortBy === 'totalWeeks') return program.totalWeeks ?? 0;
    if (sortBy === 'ratingAverage') return program.ratingAverage ?? 0;
    if (sortBy === 'programPriceUSDCents') return program.programPriceUSDCents ?? 0;
    if (sortBy === 'viewCount' || !sortBy) return program.totalViews ?? 0;
    return program.publishedAt ?? '';
  };
  return programs.toSorted((a, b) => {
    const [first, second] = [keyOf(a), keyOf(b)];
    const order = first < second ? -1 : first > second ? 1 : 0;
    return isAscending ? order : -order;
  });
}
