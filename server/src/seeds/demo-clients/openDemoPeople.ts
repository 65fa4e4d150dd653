import { randomUUID } from 'node:crypto';
import type { DEMO_CLIENTS, DemoClientKey } from '@corvanta/shared/src/coaching/demoClients.table';
import { READY_FORMS } from '@corvanta/shared/src/coaching/forms/readyForms.table';
import { toFormContent } from '@corvanta/shared/src/coaching/forms/toFormContent';
import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { CONTENT_HOST } from '@corvanta/shared/src/media/contentHost';
import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import { makeUpPerson, requireAccount } from '../../account/accounts.ts';
import { openCoaching } from '../../coaching/openCoaching.ts';
import type { StoredRelationship } from '../../coaching/relationships.ts';
import type { ServerContext } from '../../context.ts';
import { getLibrary } from '../../training/library/library.ts';
import { getPublicPlans } from '../../food/meal-plans/publicPlans.ts';
import { answerForms } from '../clientForms.ts';
import { giveCoachedGoals, trainAlongProgram } from '../coachedWeeks.ts';
import { dailyHistory } from '../dailyHistory.ts';
import { foodHistory } from '../foodHistory.ts';
import { giveFoodHistory } from '../giveFoodHistory.ts';
import { trainingHistory } from '../trainingHistory.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import { DEMO_LIVES } from './demoLives.table.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';

const DAY_MS = 24 * 60 * 60 * 1000;
const DAYS = 28;

export const faceOf = (key: DemoClientKey) => `${CONTENT_HOST}faces/demo-${key}.webp`;

/** Makes somebody up with the last four weeks of their life, and has them accept a coach. */
export const openDemoPeople = oncePerServer((context: ServerContext) => {
  const rows = openSyncRows(context);
  const { relationships, assignments, accept } = openCoaching(context);

  const settingsOf = (coachId: string, { key, name }: (typeof DEMO_CLIENTS)[number]) => {
    const { birthDate, heightCm, startKg, lostKg, experienceLevel, fitnessGoals, intake } = DEMO_LIVES[key];
    const { timeZone } = requireAccount(context, coachId).settings;
    return {
      onboardingStatus: 'Completed' as const,
      // Their days are the coach's.
      ...(timeZone && { timeZone }),
      creatorProfile: {
        displayName: name,
        profilePhoto: { fileUrl: faceOf(key), width: 320, height: 320 },
      },
      userPrivateMeta: {
        birthDate,
        heightCm,
        weightKg: startKg - lostKg,
        experienceLevel,
        fitnessGoals,
        coachIntake: intake,
      },
    };
  };

  const liveThrough = (userId: string, key: DemoClientKey) => {
    const { quietDays, sessions, daysBetween, diaryDays, startKg, lostKg } = DEMO_LIVES[key];
    const nowMs = context.now() - quietDays * DAY_MS;
    for (const log of trainingHistory({ sessions, daysBetween, workouts: 3, gained: 0.12, nowMs })) {
      // Whoever reads everybody's feed doesn't meet them.
      rows.put(userId, 'workouts', log.workoutId, JSON.stringify({ ...log, showInFeed: false }));
    }
    giveFoodHistory(rows, userId, foodHistory({ days: diaryDays, startKg, lostKg, nowMs }));
    const { creatorProfileId } = requireAccount(context, userId);
    for (const day of dailyHistory(creatorProfileId, Math.max(diaryDays, 3), new Map(), nowMs)) {
      rows.put(userId, 'daily_activities', day.dailyActivityId, JSON.stringify(day));
    }
  };

  const givePlans = (relationship: StoredRelationship, key: DemoClientKey) => {
    const { clientId } = relationship;
    const { keeps, sessions, mealPlan, answersForms } = DEMO_LIVES[key];
    const today = relationships.dayOf(clientId);
    const give = (kind: 'PROGRAM' | 'MEAL_PLAN', sourceId: string, startDate: string) =>
      assignments.give(relationship, {
        assignmentId: randomUUID(),
        kind,
        sourceId,
        startDate,
        notes: null,
        replaceActive: false,
      });
    const [program] = getLibrary().programs;
    if (program) {
      const startDate = addDaysYmd(today, keeps === null ? -2 : -DAYS);
      const { assignedId } = give('PROGRAM', program.workoutProgramId, startDate);
      trainAlongProgram(context, clientId, assignedId, sessions);
    }
    const meals = getPublicPlans().find(({ name }) => name === mealPlan);
    if (meals) give('MEAL_PLAN', meals.mealPlanId, addDaysYmd(today, -3));
    const weekly = READY_FORMS.find(({ isOnboarding }) => !isOnboarding);
    if (!weekly || keeps === null) return;
    const content = toFormContent(weekly, inEnglish, randomUUID);
    const template = { ...content, id: randomUUID(), version: 1, archivedAt: null };
    answerForms(context, relationship, template, { today, isDone: answersForms });
  };

  return (coachId: string, person: (typeof DEMO_CLIENTS)[number]) => {
    const { key } = person;
    const userId = makeUpPerson(context, settingsOf(coachId, person));
    liveThrough(userId, key);
    const relationship = accept(relationships.ask(coachId, userId, key));
    giveCoachedGoals(context, coachId, userId, DEMO_LIVES[key].keeps);
    givePlans(relationship, key);
  };
});
