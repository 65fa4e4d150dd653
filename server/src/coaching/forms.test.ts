/*
 * Runs the questionnaires through a started server, mostly by API calls as a coach and a client.
 * Coachings begin and end directly through openCoaching, and the answers of the API show the
 * effect. Each test gets a new server, two signed-in people and a clock that stands at noon on 20
 * May 2026, against which the due dates are to be read. Many steps depend on the version that the
 * step before has left behind.
 */
import type { CoachingSession } from '@corvanta/shared/src/coaching/CoachingRecords';
import type {
  CoachingFormAssignment,
  CoachingFormScheduleItem,
  CoachingFormTemplate,
} from '@corvanta/shared/src/coaching/forms/CoachingForm';
import { coachingFormNotificationTarget } from '@corvanta/shared/src/coaching/forms/formNotification';
import type { NotificationItem } from '@corvanta/shared/src/notifications/NotificationItem';
import { randomUUID } from 'node:crypto';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { requireAccount } from '../account/accounts.ts';
import { eraseAccount } from '../account/deleteAccount.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { type RunningServer, start } from '../start.ts';
import { callApi } from '../testing/callApi.ts';
import { signedIn } from '../testing/signedIn.ts';
import { openCoaching } from './openCoaching.ts';

type Person = ReturnType<typeof signedIn>;

let server: RunningServer;
/**
 * Both are undefined until beforeEach signs them in; the cast only spares the tests a check.
 */
let [cara, lee] = [] as unknown as [Person, Person];
let now = 0;

beforeEach(async () => {
  now = Date.parse('2026-05-20T12:00:00Z');
  // The server gets a function, so it reads the variable afresh whenever it asks for the time.
  server = await start({ clock: () => now });
  [cara, lee] = [signedIn(server, 'cara'), signedIn(server, 'lee')];
});
afterEach(() => server.close());

/**
 * Makes the client's request and its acceptance in one go and returns the relationship. It can be
 * called again once a coaching has ended, which gives a second relationship between the same two
 * people.
 */
const begin = () =>
  inTransaction(server.context, () => {
    const { relationships, accept } = openCoaching(server.context);
    relationships.saveCoach(cara.userId, 'cara', null);
    return accept(relationships.ask(cara.userId, lee.userId));
  });
const ask = <Data = CoachingFormAssignment>(who: Person, method: string, path: string, body?: object) =>
  callApi<Data>(server, method, `/coaching${path}`, {
    accessToken: who.accessToken,
    ...(body && { body }),
  });

/**
 * The required and the optional question let a test save half of the answers but not submit them.
 * Creating a form doesn't look at expectedVersion; updates replace the null with a number.
 */
const FORM = {
  formId: 'first-talk',
  expectedVersion: null,
  name: 'First talk',
  description: null,
  isOnboarding: true,
  blocks: [
    { id: 'why', kind: 'TEXT', label: 'Why now?', helpText: null, required: true, options: [] },
    { id: 'sleep', kind: 'RATING', label: 'Sleep', helpText: null, required: false, options: [] },
  ],
};
const written = { blockId: 'why', text: 'My back', rating: null, selectedOptionIds: [] };
const rated = { blockId: 'sleep', text: null, rating: 7, selectedOptionIds: [] };

test('a new client gets the questions as they are, answers in two sittings, and the coach hears once', async () => {
  const template = await ask<CoachingFormTemplate>(cara, 'POST', '/forms', FORM);
  expect(template.data).toMatchObject({ id: 'first-talk', version: 1, archivedAt: null });
  // The answer got lost: the same again makes no second one, other content is no repeat.
  expect((await ask(cara, 'POST', '/forms', FORM)).data).toEqual(template.data);
  expect((await ask(cara, 'POST', '/forms', { ...FORM, name: 'Other' })).status).toBe(409);
  // The form has to exist before this: a coaching hands out the onboarding forms that are there
  // when it begins.
  const { id: relationshipId } = begin();
  const [given] = (await ask<CoachingFormAssignment[]>(lee, 'GET', '/mine/forms')).data;
  expect(given).toMatchObject({ name: 'First talk', canEdit: true, isOnboarding: true, relationshipId });
  const path = `/mine/forms/${given?.id}`;

  // The coach drops the question about sleep from the template. The client's copy keeps it, so the
  // answer to it in the next step is still accepted.
  await ask(cara, 'PUT', '/forms/first-talk', { ...FORM, expectedVersion: 1, blocks: [FORM.blocks[0]] });
  const half = { answers: [rated], submit: false, expectedVersion: 1 };
  expect((await ask(lee, 'PUT', path, half)).data).toMatchObject({ status: 'PENDING', version: 2 });
  // The same request again still expects version 1, although the form is at 2 by now: a repeat is
  // recognised by its content and not refused.
  expect((await ask(lee, 'PUT', path, half)).status).toBe(200);
  const unread = async () => (await callApi<NotificationItem[]>(server, 'GET', '/notifications', cara)).data;
  // Saving without the required answer went through above; submitting doesn't, and the coach isn't
  // notified.
  expect((await ask(lee, 'PUT', path, { ...half, submit: true, expectedVersion: 2 })).message).toBe(
    'Answer "Why now?" before submitting.',
  );
  expect(await unread()).toEqual([]);

  const all = { answers: [written, rated], submit: true, expectedVersion: 2 };
  expect((await ask(lee, 'PUT', path, all)).data).toMatchObject({ status: 'SUBMITTED', canEdit: true });
  // Submitting the same again must not notify the coach a second time, which the empty rest of the
  // list shows.
  await ask(lee, 'PUT', path, all);
  const [news, ...others] = await unread();
  expect(others).toEqual([]);
  expect(news && coachingFormNotificationTarget(news, cara.userId)).toEqual({
    recipientUserId: cara.userId,
    clientId: lee.creatorProfileId,
    relationshipId,
    assignmentId: given?.id,
    formName: 'First talk',
  });
  // The same notice leads nowhere for somebody who isn't its recipient.
  expect(news && coachingFormNotificationTarget(news, lee.userId)).toBeNull();
  // Coach and client don't overwrite each other.
  const aboutLee = `/clients/${lee.creatorProfileId}/forms`;
  // Version 2 was right before the client submitted. As the rating is missing, this is no repeat
  // of what is stored, so the old version is refused.
  const stale = { answers: [written], submit: true, expectedVersion: 2 };
  expect(await ask(cara, 'PUT', `${aboutLee}/${given?.id}`, stale)).toMatchObject({
    status: 409,
    code: 'form_changed',
  });
});

test('a form opens on the client’s day, moves, and closes with its cancelling or the coaching', async () => {
  // Without onboarding, beginning the coaching hands out nothing, and the forms given below are
  // the only ones.
  await ask(cara, 'POST', '/forms', { ...FORM, isOnboarding: false });
  const relationship = begin();
  const aboutLee = `/clients/${lee.creatorProfileId}/forms`;
  const assignmentId = randomUUID();
  const gift = { assignmentId, formId: 'first-talk', dueDate: '2026-05-22' };
  await ask(cara, 'POST', aboutLee, gift);
  // The assignment's id comes from the coach's side, so giving the same form again is a repeat and
  // not an error.
  expect((await ask(cara, 'POST', aboutLee, gift)).status).toBe(200);
  const own = `/mine/forms/${assignmentId}`;
  const answers = { answers: [written], submit: true, expectedVersion: 1 };
  // It is the 20th and the form is due on the 22nd: the client can open it but not yet answer.
  expect((await ask(lee, 'GET', own)).data.canEdit).toBe(false);
  expect((await ask(lee, 'PUT', own, answers)).code).toBe('form_closed');
  const schedule = await ask<CoachingFormScheduleItem[]>(
    cara,
    'GET',
    `${aboutLee}/schedule?from=2026-05-18&to=2026-05-31`,
  );
  expect(schedule.data).toEqual([
    { assignmentId, name: 'First talk', dueDate: '2026-05-22', status: 'PENDING', version: 1 },
  ]);

  // Moved to the current day, the form opens at once, and the move raises its version to 2.
  const sooner = { dueDate: '2026-05-20', expectedVersion: 1 };
  await ask(cara, 'PUT', `${aboutLee}/${assignmentId}/schedule`, sooner);
  expect((await ask(lee, 'GET', own)).data).toMatchObject({ canEdit: true, version: 2 });
  // Still waiting for the 22nd when the coaching ends, this one must be missing from the client's
  // list, while the form that had already opened stays readable.
  await ask(cara, 'POST', aboutLee, { ...gift, assignmentId: 'for later' });
  inTransaction(server.context, () => openCoaching(server.context).end(relationship));
  expect((await ask(lee, 'GET', own)).data.canEdit).toBe(false);
  const { data: kept } = await ask<CoachingFormAssignment[]>(lee, 'GET', '/mine/forms');
  expect(kept.map(({ id }) => id)).toEqual([assignmentId]);
  // With the end of the coaching, the coach loses access even to a form they gave themselves.
  expect((await ask(cara, 'GET', `${aboutLee}/${assignmentId}`)).code).toBe('not_your_client');

  const again = begin();
  await ask(cara, 'POST', aboutLee, { ...gift, assignmentId: 'second', dueDate: '2026-05-20' });
  await ask(cara, 'PUT', `${aboutLee}/second/cancel`, { expectedVersion: 1 });
  // Cancelling raised the version to 2. Sending that number makes sure that the refusal comes from
  // the closed form and not from an old version.
  expect((await ask(lee, 'PUT', '/mine/forms/second', { ...answers, expectedVersion: 2 })).code).toBe(
    'form_closed',
  );

  // What they have told a coach stays theirs to read, whoever has invited them since.
  await ask(cara, 'POST', aboutLee, { ...gift, assignmentId: 'third', dueDate: '2026-05-20' });
  await ask(lee, 'PUT', '/mine/forms/third', answers);
  // Ends the second coaching, then lets another coach's relationship begin and end without being
  // accepted. The client's latest relationship is now with somebody else, yet the answers given
  // earlier have to stay listed.
  inTransaction(server.context, () => {
    const { relationships, end } = openCoaching(server.context);
    end(again);
    const eve = signedIn(server, 'eve').userId;
    relationships.saveCoach(eve, 'eve', null);
    end(relationships.ask(eve, lee.userId));
  });
  const answered = async () =>
    (await ask<CoachingFormAssignment[]>(lee, 'GET', '/mine/forms')).data
      .filter(({ status }) => status === 'SUBMITTED')
      .map(({ id, canEdit }) => [id, canEdit]);
  expect(await answered()).toEqual([['third', false]]);
  // A new coaching with the first coach lists the old answers once, not twice, and doesn't open
  // them for editing again.
  begin();
  expect(await answered()).toEqual([['third', false]]);
});

test('who has told a coach something reads it also once that coach has deleted their account', async () => {
  await ask(cara, 'POST', '/forms', FORM);
  begin();
  const listOwn = async () => (await ask<CoachingFormAssignment[]>(lee, 'GET', '/mine/forms')).data;
  const [given] = await listOwn();
  const answers = { answers: [written], submit: true, expectedVersion: 1 };
  await ask(lee, 'PUT', `/mine/forms/${given?.id}`, answers);
  // Assignments are deleted along with their relationship, so the form can only still be listed if
  // that row outlasts the coach's account.
  eraseAccount(server.context, requireAccount(server.context, cara.userId));
  expect(await listOwn()).toMatchObject([{ id: given?.id, answers: [written], canEdit: false }]);
  // No coaching is left, but the session still tells that there was one.
  expect((await ask<CoachingSession>(lee, 'GET', '/session')).data).toMatchObject({
    relationship: null,
    wasCoached: true,
  });
});
