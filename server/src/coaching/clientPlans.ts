import type { PlanKind } from '@corvanta/shared/src/coaching/CoachingRecords';
import { coachingAssignmentRequestKindEnum as kinds } from '@corvanta/shared/src/api/valueSets/coachingAssignmentRequestKindEnum.generated';
import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import type { ProgramProgress } from '@corvanta/shared/src/training/programs/ProgramProgress';
import type { TimeOffPeriod } from '@corvanta/shared/src/training/programs/programTimeOff';
import type { ProgramWeek } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import { timeOffProblem } from '@corvanta/shared/src/training/programs/timeOffEditing';
import type { FastifyRequest } from 'fastify';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../api/answer.ts';
import { withAddresses } from '../api/content/content.ts';
import type { ServerModule } from '../context.ts';
import {
  badInput,
  readChoice,
  readDay,
  readList,
  readOptionalText,
  readRecord,
  readText,
} from '../api/input.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { toEntries } from '@corvanta/shared/src/training/program-import/toEntries';
import { holdWrittenWeights } from '@corvanta/shared/src/training/programs/editing/holdWrittenWeights';
import { readProgramWeeks } from '../training/programs/programPayload.ts';
import { openWrittenPrograms } from '../training/programs/writtenPrograms.ts';
import { Refusal } from '../api/refusal.ts';
import { paramsOf } from '../api/paramsOf.ts';
import { serve } from '../api/route.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { openVisibleWorkouts } from '../training/workouts/visibleWorkouts.ts';
import { openCoaching } from './openCoaching.ts';
import { notYourClient, readClient } from './readClient.ts';

const LONGEST_TITLE = 80;
const LONGEST_NOTES = 2000;
const MOST_BREAKS = 50;

/** What a coach plans for a client, and how it is changed later. */
export const clientPlans: ServerModule = {
  routes: (api, context) => {
    const { relationships, assignments } = openCoaching(context);
    const rows = openSyncRows(context);
    const written = openWrittenPrograms(context);
    const visible = openVisibleWorkouts(context);

    const readPair = (request: FastifyRequest) => {
      const { coachId, client } = readClient(request);
      const relationship = relationships
        .listOfClient(client.userId, 'ACTIVE')
        .find((one) => one.coachId === coachId);
      if (!relationship) throw notYourClient();
      return { client, relationship };
    };

    serve(api, 'createCoachingAssignment', (request) => {
      const { relationship } = readPair(request);
      const body = readRecord(request.body);
      const notes = readOptionalText(body, 'notes') ?? null;
      if (notes && notes.length > LONGEST_NOTES) throw badInput('notes', 'is too long');
      const wanted = {
        assignmentId: readText(body, 'assignmentId'),
        kind: readChoice<PlanKind>(body, 'kind', Object.values(kinds)),
        sourceId: readText(body, 'sourceId'),
        startDate: readDay(body, 'startDate'),
        notes,
        replaceActive: body.replaceActive === true,
      };
      return answer(inTransaction(context, () => assignments.give(relationship, wanted)));
    });

    serve(api, 'updateCoachingAssignment', (request) => {
      const { relationship } = readPair(request);
      const assignment = assignments.require(relationship, paramsOf(request).assignmentId ?? '');
      const body = readRecord(request.body);
      return answer(
        inTransaction(context, () =>
          body.status === 'CANCELLED'
            ? assignments.cancel(relationship, assignment)
            : assignments.move(relationship, assignment, readDay(body, 'startDate')),
        ),
      );
    });

    serve(api, 'getCoachingProgramTimeOff', (request) => {
      const { relationship } = readPair(request);
      return answer(assignments.readTimeOff(relationship, paramsOf(request).programId ?? ''));
    });

    serve(api, 'updateCoachingProgramTimeOff', (request) => {
      const { relationship } = readPair(request);
      const programId = paramsOf(request).programId ?? '';
      const body = readRecord(request.body);
      const periods = readPeriods(body);
      const problem = timeOffProblem(periods);
      if (problem) throw new Refusal(400, inEnglish(problem), 'bad_time_off');
      return inTransaction(context, () => {
        const { version = 0, timeZone } = assignments.readTimeOff(relationship, programId);
        if (body.expectedVersion !== version) {
          throw new Refusal(409, 'These breaks were changed on another device.', 'time_off_changed');
        }
        const zone = readOptionalText(body, 'timeZone') ?? timeZone ?? 'UTC';
        const saved = { version: version + 1, timeZone: zone, periods };
        return answer(assignments.saveTimeOff(relationship, programId, saved));
      });
    });

    /** A saved workout of the client's, or a day of one of their programs. */
    const findPlanWorkout = (clientId: string, workoutId: string) => {
      const saved = rows.read(clientId, 'workouts', workoutId);
      if (saved?.workoutType === 'Template') return { workout: saved };
      const program = rows
        .readAll(clientId, 'workout_programs')
        .find(({ programWeeks }) => daysOf(programWeeks).some((day) => day.workoutId === workoutId));
      const workout = daysOf(program?.programWeeks).find((day) => day.workoutId === workoutId);
      if (!program || !workout) throw new Refusal(404, 'This workout is not there.', 'unknown_workout');
      return { workout, program };
    };
    /** One that they have finished. */
    serve(api, 'getCoachingClientWorkout', (request) => {
      const { client } = readPair(request);
      const row = rows.findLive(client.userId, 'workouts', paramsOf(request).workoutId ?? '');
      const workout = row && visible.toWorkout(row, authenticate(request).userId);
      if (!workout?.workoutLogEndedAt) {
        throw new Refusal(404, 'This workout is not there.', 'unknown_workout');
      }
      return answer(withAddresses(workout, request));
    });
    serve(api, 'getCoachingClientMealPlan', (request) => {
      const { client, relationship } = readPair(request);
      const mealPlanId = paramsOf(request).mealPlanId ?? '';
      const plan = rows.read(client.userId, 'meal_plans', mealPlanId);
      // Clients share the plan that they follow, not all that they have written.
      const isShared = plan?.isActive || assignments.findByCopy(relationship, mealPlanId);
      if (!plan || !isShared) throw new Refusal(404, 'This meal plan is not there.', 'unknown_meal_plan');
      return answer(withAddresses(plan, request));
    });

    serve(api, 'getCoachingPlanWorkout', (request) => {
      const { client } = readPair(request);
      const { workout } = findPlanWorkout(client.userId, paramsOf(request).workoutId ?? '');
      return answer(withAddresses(workout, request));
    });
    serve(api, 'updateCoachingPlanWorkout', (request) => {
      const { client, relationship } = readPair(request);
      const workoutId = paramsOf(request).workoutId ?? '';
      const { workout, program } = findPlanWorkout(client.userId, workoutId);
      const isGiven = program
        ? program.coachUserId === relationship.coachId
        : assignments.findByCopy(relationship, workoutId) !== undefined;
      // What clients have made themselves is theirs.
      if (!isGiven) throw new Refusal(404, 'This workout is not one of yours.', 'unknown_workout');
      const body = readRecord(request.body);
      const updatedAt = new Date(context.now()).toISOString();
      const changed = {
        ...workout,
        workoutTitle: readOptionalText(body, 'workoutTitle') ?? '',
        workoutData: toEntries(body.workoutData),
        updatedAt,
      };
      inTransaction(context, () => {
        if (!program) return void rows.put(client.userId, 'workouts', workoutId, JSON.stringify(changed));
        const before = program.programWeeks ?? [];
        const weeks = before.map((week) => ({
          ...week,
          workoutProgramDays: (week.workoutProgramDays ?? []).map((day) =>
            day.workoutId === workoutId ? changed : day,
          ),
        }));
        // What the coach wrote for this day holds, whatever was lifted before.
        const programWeeks = [...holdWrittenWeights(weeks, before, context.now())];
        written.save(client.userId, { ...program, programWeeks, updatedAt });
      });
      return answer(withAddresses(changed, request));
    });

    serve(api, 'updateCoachingClientProgram', (request) => {
      const { client, relationship } = readPair(request);
      const programId = paramsOf(request).programId ?? '';
      const program = rows.read(client.userId, 'workout_programs', programId);
      if (!program || program.coachUserId !== relationship.coachId) {
        throw new Refusal(404, 'This program is not there.', 'unknown_program');
      }
      const body = readRecord(request.body);
      if (body.expectedUpdatedAt !== program.updatedAt) {
        throw new Refusal(409, 'This program has changed since.', 'program_changed');
      }
      const days = daysOf(program.programWeeks);
      const known = new Set(days.flatMap(({ workoutId }) => workoutId ?? []));
      const programWeeks = readProgramWeeks(body, programId, known);
      const kept = daysOf(programWeeks);
      const row = rows.findLive(client.userId, 'user_program_progress', programId);
      const { completedDayIds } = (row ? JSON.parse(row.payload) : {}) as Partial<ProgramProgress>;
      if (completedDayIds?.some((id) => known.has(id) && !kept.some(({ workoutId }) => workoutId === id))) {
        throw new Refusal(409, 'A day that was trained already can’t be removed.', 'program_changed');
      }
      const saved = {
        ...program,
        programTitle: readText(body, 'programTitle').trim(),
        programDescription: readOptionalText(body, 'programDescription') ?? null,
        programWeeks,
        totalWeeks: programWeeks.length,
        totalDays: kept.length,
        updatedAt: new Date(context.now()).toISOString(),
      };
      inTransaction(context, () => written.save(client.userId, saved));
      return answer(withAddresses(saved, request));
    });
  },
};

const daysOf = (weeks: readonly ProgramWeek[] | null | undefined) =>
  (weeks ?? []).flatMap((week) => week.workoutProgramDays ?? []);

function readPeriods(body: Record<string, unknown>): TimeOffPeriod[] {
  const list = readList(body, 'periods').map(readRecord);
  if (list.length > MOST_BREAKS) throw badInput('periods', 'are too many');
  return list.map((period) => {
    const title = readOptionalText(period, 'title') ?? '';
    if (title.length > LONGEST_TITLE) throw badInput('title', 'is too long');
    const isOpen = period.resumeOn === null || period.resumeOn === undefined || period.resumeOn === '';
    return {
      timeOffId: readText(period, 'timeOffId'),
      title,
      startDate: readDay(period, 'startDate'),
      resumeOn: isOpen ? null : readDay(period, 'resumeOn'),
    };
  });
}
