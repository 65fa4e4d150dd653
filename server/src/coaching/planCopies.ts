import { randomUUID } from 'node:crypto';
import type { PlanKind } from '@corvanta/shared/src/coaching/CoachingRecords';
import { duplicatePlan } from '@corvanta/shared/src/food/meal-plans/createMealPlan';
import { MEAL_PLAN_DAYS_PER_WEEK } from '@corvanta/shared/src/food/meal-plans/mealPlanWeeks';
import type { ProgramProgress } from '@corvanta/shared/src/training/programs/ProgramProgress';
import { releaseHeavyLifts } from '@corvanta/shared/src/training/programs/editing/releaseHeavyLifts';
import { workoutProgressionHistory } from '@corvanta/shared/src/training/progression/performanceHistory';
import { fitRunPlan } from '@corvanta/shared/src/activity/run-plans/beginRunPlan';
import { decodeRunPlan, encodeRunPlan } from '@corvanta/shared/src/activity/run-plans/runPlanKey';
import { moveRunPlan } from '@corvanta/shared/src/activity/run-plans/moveRunPlan';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { readWorkout } from '@corvanta/shared/src/training/workout/readWorkout';
import { requireAccount, toCreatorProfile } from '../account/accounts.ts';
import { openActivityRows } from '../activity/activityRows.ts';
import type { ServerContext } from '../context.ts';
import { findLibraryProgram } from '../training/library/library.ts';
import { openPlanStore } from '../food/meal-plans/planStore.ts';
import { getPublicPlans } from '../food/meal-plans/publicPlans.ts';
import { readProgramWeeks } from '../training/programs/programPayload.ts';
import { openWrittenPrograms } from '../training/programs/writtenPrograms.ts';
import { Refusal } from '../api/refusal.ts';
import { openRunPlans } from '../activity/run-plans/runPlanRows.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

interface Copy {
  id: string;
  title: string;
}

interface Giving {
  coachId: string;
  clientId: string;
  sourceId: string;
  startDate: string;
}

interface PlanCopies {
  give: (giving: Giving) => Copy;
  /** Takes it off the client's phone. What they have logged are records of their own. */
  takeBack: (clientId: string, copyId: string) => void;
  /** Whether it begins on another day now. What the client has started stays as it is. */
  move?: (clientId: string, copyId: string, startDate: string) => boolean;
  /** Makes it the client's own. */
  release?: (clientId: string, copyId: string) => void;
}

const unknownItem = () => new Refusal(404, 'This is no longer in your library.', 'unknown_item');

/** Each client gets a copy among their own records, so that changing it leaves the coach's library alone. */
export const openPlanCopies = oncePerServer((context: ServerContext): Record<PlanKind, PlanCopies> => {
  const rows = openSyncRows(context);
  const written = openWrittenPrograms(context);
  const mealPlans = openPlanStore(context);
  const runPlans = openRunPlans(context);
  const nowIso = () => new Date(context.now()).toISOString();
  const authorOf = (userId: string) => ({
    createdBy: userId,
    creatorProfile: toCreatorProfile(requireAccount(context, userId)),
  });

  return {
    PROGRAM: {
      give({ coachId, clientId, sourceId }) {
        const program = written.read(coachId, sourceId) ?? findLibraryProgram(sourceId);
        if (!program) throw unknownItem();
        const id = randomUUID();
        const { programSlug: _slug, ...plan } = program;
        const history = workoutProgressionHistory(rows.readAll(clientId, 'workouts'));
        const weeks = releaseHeavyLifts(program.programWeeks ?? [], history, context.now());
        written.save(clientId, {
          ...plan,
          workoutProgramId: id,
          programWeeks: readProgramWeeks({ programWeeks: weeks }, id),
          publishedAt: null,
          updatedAt: nowIso(),
          coachUserId: coachId,
          ...authorOf(coachId),
        });
        return { id, title: program.programTitle ?? 'Program' };
      },
      takeBack(clientId, id) {
        rows.remove(clientId, 'user_program_progress', id);
        rows.remove(clientId, 'workout_programs', id);
      },
      release(clientId, id) {
        const program = rows.read(clientId, 'workout_programs', id);
        if (!program) return;
        const own = { ...program, coachUserId: null, updatedAt: nowIso(), ...authorOf(clientId) };
        written.save(clientId, own);
        const row = rows.findLive(clientId, 'user_program_progress', id);
        const progress = row && (JSON.parse(row.payload) as ProgramProgress);
        if (!progress?.workoutProgram) return;
        rows.put(clientId, 'user_program_progress', id, JSON.stringify({ ...progress, workoutProgram: own }));
      },
    },

    WORKOUT: {
      give({ coachId, clientId, sourceId }) {
        const saved = rows.read(coachId, 'workouts', sourceId);
        if (saved?.workoutType !== 'Template') throw unknownItem();
        const workout = readWorkout(saved);
        const id = randomUUID();
        const { workoutSlug: _slug, ...plan } = workout;
        const at = nowIso();
        const copy = { ...plan, workoutId: id, createdAt: at, updatedAt: at };
        rows.put(clientId, 'workouts', id, JSON.stringify(copy));
        return { id, title: workout.workoutTitle ?? 'Workout' };
      },
      takeBack: (clientId, id) => rows.remove(clientId, 'workouts', id),
    },

    MEAL_PLAN: {
      give({ coachId, clientId, sourceId, startDate }) {
        const plan =
          mealPlans.find(coachId, sourceId) ??
          getPublicPlans().find(({ mealPlanId }) => mealPlanId === sourceId);
        if (!plan) throw unknownItem();
        const id = randomUUID();
        const copy = duplicatePlan(plan, { mealPlanId: id, name: plan.name, startDate });
        const origin = { ...copy.origin, createdBy: 'COACH' } as const;
        // A single week holds until the coach gives another. Longer plans lead somewhere, and end there.
        const repeat = copy.days.length > MEAL_PLAN_DAYS_PER_WEEK ? copy.repeat : 'LOOP';
        mealPlans.save(clientId, { ...copy, repeat, visibility: 'PRIVATE', origin });
        return { id, title: plan.name };
      },
      takeBack: (clientId, id) => mealPlans.remove(clientId, id),
      move(clientId, id, startDate) {
        const plan = rows.read(clientId, 'meal_plans', id);
        if (!plan || plan.isActive) return false;
        rows.put(clientId, 'meal_plans', id, JSON.stringify({ ...plan, startDate }));
        return true;
      },
    },

    RUN_PLAN: {
      give({ coachId, clientId, sourceId, startDate }) {
        const plan = runPlans.all(coachId).find(({ userRunningPlanId }) => userRunningPlanId === sourceId);
        if (!plan) throw unknownItem();
        const id = randomUUID();
        const { settings } = moveRunPlan(decodeRunPlan(plan.recipeToken), startDate);
        const runs = openActivityRows(context)
          .readAll(clientId)
          .filter(({ activityType }) => activityType === 'RUN');
        const today = toLocalYmd(new Date(context.now()));
        const document = { settings: fitRunPlan(settings, runs, today), reviews: [] };
        runPlans.write(clientId, {
          userRunningPlanId: id,
          revision: 1,
          recipeToken: encodeRunPlan(document),
          title: plan.title,
          status: 'Archived',
        });
        return { id, title: plan.title };
      },
      takeBack: (clientId, id) => runPlans.remove(clientId, id),
      move(clientId, id, startDate) {
        const plan = runPlans.all(clientId).find(({ userRunningPlanId }) => userRunningPlanId === id);
        if (!plan || plan.status === 'Active' || plan.completedSessionIds.length > 0) return false;
        const document = moveRunPlan(decodeRunPlan(plan.recipeToken), startDate);
        const recipeToken = encodeRunPlan(document);
        runPlans.write(clientId, { ...plan, recipeToken, revision: plan.revision + 1 });
        return true;
      },
    },
  };
});
