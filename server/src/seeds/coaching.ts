import { randomUUID } from 'node:crypto';
import { duplicatePlan } from '@corvanta/shared/src/food/meal-plans/createMealPlan';
import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import {
  changeAccount,
  createAccount,
  findAccount,
  requireAccount,
  toCreatorProfile,
} from '../account/accounts.ts';
import { openEmailInvitations } from '../coaching/emailInvitations.ts';
import { openCoaching } from '../coaching/openCoaching.ts';
import type { ServerContext } from '../context.ts';
import { openConversations } from '../chat/conversations.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { getLibrary } from '../training/library/library.ts';
import { openPlanStore } from '../food/meal-plans/planStore.ts';
import { getPublicPlans } from '../food/meal-plans/publicPlans.ts';
import { readProgramWeeks } from '../training/programs/programPayload.ts';
import { openWrittenPrograms } from '../training/programs/writtenPrograms.ts';
import { openRunPlans } from '../activity/run-plans/runPlanRows.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { giveStarterTemplates } from '../training/workouts/starterTemplates.ts';
import {
  CHAT,
  CLIENTS,
  CONTACT_NAMES,
  DECLINED,
  ENDED,
  INVITED,
  MAILED,
  MEAL_PLANS,
  PROGRAMS,
  RUN_PLANS,
} from './coaching.table.ts';
import { answerForms, giveForms } from './clientForms.ts';
import { giveCoachedGoals, trainAlongProgram } from './coachedWeeks.ts';
import { giveCoachPayments } from './coachPayments.ts';
import { giveKnownClient } from './knownClient.ts';
import { giveFace } from './neighbours.ts';
import { trainingHistory } from './trainingHistory.ts';

const WELCOME =
  'Good to have you here! Answer the first questions when you have ten quiet minutes. Your plan is ready on Monday.';
const MINUTE = 60_000;

/** `coach`, who coaches twelve people in all states, and `client`, who is one of them. */
export function giveCoaching(context: ServerContext, passwordHash: string) {
  if (findAccount(context, { column: 'email', value: 'coach@example.com' })) return;
  const coachId = join(context, 'coach', 'Cara Lindqvist', passwordHash);
  const clientId = join(context, 'client', 'Sam Rivera', passwordHash);
  const nowMs = context.now();
  const find = (userName: string) =>
    findAccount(context, { column: 'user_name', value: userName })?.userId ?? '';
  const rows = openSyncRows(context);
  const { relationships, assignments, accept, end } = openCoaching(context);

  inTransaction(context, () => {
    relationships.saveCoach(coachId, 'cara', 'Cara Lindqvist');
    const library = fillLibrary(context, coachId);
    context.database.prepare('INSERT INTO coach_settings VALUES (?, ?)').run(coachId, WELCOME);
    const [, weekly] = giveForms(context, coachId);
    for (const log of trainingHistory({ sessions: 9, daysBetween: 3, workouts: 3, gained: 0.2, nowMs })) {
      rows.put(clientId, 'workouts', log.workoutId, JSON.stringify(log));
    }
    for (const [place, client] of CLIENTS.entries()) {
      const userId = find(client.userName);
      const relationship = accept(relationships.ask(coachId, userId));
      const today = relationships.dayOf(userId);
      const give = (kind: 'PROGRAM' | 'MEAL_PLAN' | 'RUN_PLAN', sourceId = '', startDate = today) =>
        assignments.give(relationship, {
          assignmentId: randomUUID(),
          kind,
          sourceId,
          startDate,
          notes: null,
          replaceActive: false,
        });
      const { assignedId } = give(
        'PROGRAM',
        library.programs[place % PROGRAMS.length],
        addDaysYmd(today, -17),
      );
      trainAlongProgram(context, userId, assignedId, client.done);
      if (place % 2 === 0) give('MEAL_PLAN', library.mealPlans[place % MEAL_PLANS.length]);
      if (place % 3 === 0) give('RUN_PLAN', library.runPlans[0], addDaysYmd(today, 9));
      giveCoachedGoals(context, coachId, userId, client.keeps);
      if (weekly && place < 5) {
        answerForms(context, relationship, weekly, { today, isDone: userId !== clientId });
      }
      if (place === 0) giveKnownClient(context, coachId, userId, today);
      if (client.isOnBreak) {
        const timeOff = { version: 1, timeZone: 'UTC', periods: [holiday(today)] };
        assignments.saveTimeOff(relationship, assignedId, timeOff);
      }
    }
    giveCoachPayments(
      context,
      coachId,
      CLIENTS.map(({ userName }) => find(userName)),
    );
    for (const userName of INVITED) relationships.ask(coachId, find(userName));
    for (const userName of DECLINED) {
      relationships.settle(relationships.ask(coachId, find(userName)).id, 'DECLINED');
    }
    for (const userName of ENDED) end(accept(relationships.ask(coachId, find(userName))));
    const invitations = openEmailInvitations(context);
    for (const email of MAILED) invitations.add(coachId, email);
    giveContacts(context, coachId);

    for (const [line, [sender, text]] of CHAT.entries()) {
      const chats = openConversations({ ...context, now: () => nowMs - (CHAT.length - line) * 47 * MINUTE });
      const { conversationId } = chats.openDirect(coachId, clientId);
      chats.messages.write(conversationId, sender === 'coach' ? coachId : clientId, 'text', { text });
    }
  });
}

const holiday = (today: string) => ({
  timeOffId: 'holiday',
  title: 'Two weeks at the sea',
  startDate: addDaysYmd(today, -3),
  resumeOn: addDaysYmd(today, 11),
});

function join(context: ServerContext, userName: string, displayName: string, passwordHash: string): string {
  const userId = createAccount(context, {
    userName,
    email: `${userName}@example.com`,
    phone: null,
    passwordHash,
    settings: {
      onboardingStatus: 'Completed',
      enabledWorkspaces: ['nutrition', 'goals', 'activity', ...(userName === 'coach' ? ['coaches'] : [])],
      creatorProfile: { displayName },
    },
  });
  changeAccount(context, userId, { isConfirmed: true });
  giveFace(context, userId);
  inTransaction(context, () => giveStarterTemplates(context, userId));
  return userId;
}

/** Three of each kind. The workouts are those that everybody begins with. */
function fillLibrary(context: ServerContext, coachId: string) {
  const written = openWrittenPrograms(context);
  const mealPlans = openPlanStore(context);
  const runPlans = openRunPlans(context);
  const creatorProfile = toCreatorProfile(requireAccount(context, coachId));
  const updatedAt = new Date(context.now()).toISOString();
  return {
    programs: getLibrary()
      .programs.slice(0, PROGRAMS.length)
      .map(({ programSlug: _slug, ...program }, place) => {
        const id = randomUUID();
        written.save(coachId, {
          ...program,
          workoutProgramId: id,
          programTitle: PROGRAMS[place] ?? '',
          programWeeks: readProgramWeeks({ programWeeks: program.programWeeks }, id),
          publishedAt: null,
          createdBy: coachId,
          creatorProfile,
          updatedAt,
        });
        return id;
      }),
    mealPlans: MEAL_PLANS.flatMap((name, place) => {
      const plan = getPublicPlans()[place];
      return plan
        ? mealPlans.save(coachId, duplicatePlan(plan, { mealPlanId: randomUUID(), name })).mealPlanId
        : [];
    }),
    runPlans: RUN_PLANS.map((plan) => {
      const userRunningPlanId = randomUUID();
      runPlans.write(coachId, { ...plan, userRunningPlanId, revision: 1, status: 'Archived' });
      return userRunningPlanId;
    }),
  };
}

function giveContacts({ database }: ServerContext, coachId: string) {
  const add = database.prepare('INSERT INTO coaching_contacts VALUES (?, ?, ?, 1, ?)');
  for (const [place, firstName] of CONTACT_NAMES.first.entries()) {
    for (const lastName of CONTACT_NAMES.last.slice(place % 2, (place % 2) + 4)) {
      const email = `${firstName}.${lastName}@mail.example`.toLowerCase();
      add.run(randomUUID(), coachId, email, JSON.stringify({ firstName, lastName }));
    }
  }
}
