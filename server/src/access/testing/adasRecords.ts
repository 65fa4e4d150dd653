import { REVURU_FRAME } from '@corvanta/shared/src/games/pets/geometry';
import { Pix } from '@corvanta/shared/src/games/pets/pix';
import { toPng } from '@corvanta/shared/src/games/pets/spriteFile';
import { CLAUDE_USER_ID } from '@corvanta/shared/src/chat/claudeUserId';
import { createMealPlan } from '@corvanta/shared/src/food/meal-plans/createMealPlan';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { openBodyViews } from '../../body/bodyViews.ts';
import { buildGoalRequest, emptyGoalForm } from '@corvanta/shared/src/coaching/goals/coachingGoalForm';
import { openEmailInvitations } from '../../coaching/emailInvitations.ts';
import { openOrgInvitations } from '../../gyms/staff/openOrgInvitations.ts';
import { openMembers } from '../../gyms/openMembers.ts';
import { openStaff } from '../../gyms/openStaff.ts';
import { openTestGym } from '../../gyms/testing/openTestGym.ts';
import { openPosts } from '../../people/feed/posts.ts';
import { openMediaAssets } from '../../uploads/mediaAssets.ts';
import { openPaymentAccounts } from '../../payments/openPaymentAccounts.ts';
import { openPayments } from '../../payments/openPayments.ts';
import type { RunningServer } from '../../start.ts';
import { openSquads } from '../../people/squads/squadRows.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import { callApi } from '../../testing/callApi.ts';
import { addAdasRoster } from './adasRoster.ts';
import { north, recordWay } from '../../testing/recordWay.ts';
import { signedIn } from '../../testing/signedIn.ts';
import { openConnections } from '../../health/wearables/connections.ts';

/** On this day Ada has eaten something. */
export const DAY = '2026-03-09';

/** Stands in everything that is Ada's alone. */
export const SECRET = 'Ada’s secret';

type Person = ReturnType<typeof signedIn>;

/**
 * Ada keeps one of everything, and shows either nobody anything of it or everybody all that can be shown. Eve is after
 * it. The ids are named after the part of an address that stands before them.
 */
export async function makeAdasRecords(server: RunningServer, isShown: boolean) {
  const { context } = server;
  const [ada, bea, eve] = [signedIn(server, 'ada'), signedIn(server, 'bea'), signedIn(server, 'eve')];
  for (const { userId } of [ada, eve]) {
    openConnections(context).connect(userId, { workouts: true, courses: true });
    openConnections(context).choose(userId, { transferConsentAt: '2026-01-01T00:00:00.000Z' });
  }
  const ask = async (person: Person, path: string, body: object = {}, method = 'POST') => {
    const { accessToken } = person;
    const answer = await callApi<Record<string, unknown>>(server, method, path, { accessToken, body });
    if (answer.status !== 200) throw new Error(`${path}: ${answer.message}`);
    return answer.data;
  };
  const make = async (path: string, idField: string, body: object, method?: string) =>
    String((await ask(ada, path, body, method))[idField]);

  const rows = openSyncRows(context);
  const put = (table: Parameters<typeof rows.put>[1], id: string, record: object, { userId } = ada) => {
    rows.put(userId, table, id, JSON.stringify(record));
    return id;
  };
  const today = toLocalYmd(new Date(context.now()));
  const set = { setNumber: 1, setMeasurements: [{ measurementCode: 'REPS', measurementValue: '8' }] };
  const workoutData = [{ exerciseCode: 'PLANK', exerciseOrder: 1, exerciseData: [set] }];
  const log = {
    workoutType: 'Log',
    workoutTitle: SECRET,
    workoutLogStartedAt: `${today}T10:00:00.000Z`,
    workoutLogEndedAt: `${today}T11:00:00.000Z`,
    showInFeed: isShown,
    workoutMedia: [{ fileUrl: 'https://a.example/photo.webp', description: SECRET }],
    workoutData,
  };
  const goal = { name: SECRET, measurementType: 'GOAL_COUNT', target: 2, cadence: 'DAILY', startDate: today };
  const putGoal = (person: Person, goalInstanceId: string, more: object = {}) =>
    put('goal_instances', goalInstanceId, { ...goal, goalInstanceId, ...more }, person);

  const hidden = { title: SECRET, externalId: 'adas-run', showInFeed: isShown };
  const activity = await recordWay(server, ada.accessToken, north(30), hidden);
  const { fitnessActivityId } = activity.data;
  // A segment comes from an activity that others see. A privacy zone hides it later.
  const shown = await recordWay(server, ada.accessToken, north(50), { externalId: 'shown' });
  const stretch = { startDistanceMeters: 500, endDistanceMeters: 1500 };
  const segment = { fitnessActivityId: shown.data.fitnessActivityId, ...stretch, name: SECRET };
  const segments = await make('/segments', 'segmentId', segment);
  const zone = {
    kind: 'CIRCLE',
    name: SECRET,
    latitude: isShown ? 40 : 47.309,
    longitude: 8.5,
    radiusMeters: 400,
  };
  const zones = await make('/user/privacy-zones', 'privacyZoneId', zone);

  const invite = async (goalInstanceId: string) => {
    putGoal(bea, goalInstanceId, { name: 'Together' });
    await ask(bea, `/goals/instances/${goalInstanceId}/invites`, { username: 'ada' });
    const { data } = await callApi<{ goalInviteId: string }[]>(server, 'GET', '/goals/invites', ada);
    return String(data[0]?.goalInviteId);
  };
  await ask(ada, `/goals/invites/${await invite('kept-with-bea')}/respond`, { accept: true });

  const group = { title: SECRET, memberIds: [bea.userId] };
  const conversations = await make('/chat/conversations', 'id', group);
  const conversation = await make('/chat/conversations', 'id', { userId: CLAUDE_USER_ID });
  const sent = { kind: 'text', text: SECRET, clientMessageId: 'tmp_ada' };
  const { message } = await ask(ada, `/chat/conversations/${conversations}/messages`, sent);
  const messages = String((message as { id: string }).id);
  const asset = { fileFormat: 'image/png', description: SECRET };

  const program = {
    programTitle: SECRET,
    programTags: [],
    programWeeks: [{ workoutProgramDays: [{ workoutTitle: SECRET, workoutData }] }],
  };
  const draft = await ask(ada, '/workout-programs', program);
  const published = { ...program, publishedAt: isShown ? `${today}T10:00:00Z` : null };
  const written = await ask(ada, `/workout-programs/${String(draft.workoutProgramId)}`, published, 'PUT');
  const [week] = written.programWeeks as { workoutProgramDays: { workoutId: string }[] }[];

  // These have no address of their own: whoever may not read them finds nothing of them in any answer.
  await ask(ada, '/creator-profiles/me/nutrition/pantry/items', [{ name: SECRET }], 'PATCH');
  const macroSnapshot = { name: SECRET, kcal: 100 };
  put('diary_entries', 'eaten', { diaryEntryId: 'eaten', entryDate: DAY, mealSlot: 'LUNCH', macroSnapshot });
  put('dietary_profiles', 'diet', { dietaryProfileId: 'diet', isActive: true, avoidFoods: [SECRET] });
  put('nutrition_targets', 'target', { nutritionTargetId: 'target', isActive: true, note: SECRET });
  put('weight_log', 'weight', { id: 'weight', weightKg: 60, recordedAt: `${DAY}T07:00:00Z`, notes: SECRET });

  const gymLocation = { gymLocationId: 'adas-gym', locationName: SECRET };
  const { squadId, shareCode } = openSquads(context).create(ada.userId, !isShown, {
    name: SECRET,
    gymLocationId: 'adas-gym',
    gymLocation,
  });

  const post = openPosts(context).create(ada.userId, {
    squadId: isShown ? undefined : squadId,
    content: SECRET,
    mediaAssets: [],
  });

  const page = { title: SECRET, linkType: 'content', content: '{}' };
  const mine = '/creator-profiles/me';
  await ask(ada, mine, { profileVisibility: isShown ? 63 : 0 }, 'PATCH');
  const [link] = (await ask(ada, `${mine}/links`, { links: [page] }, 'PUT')) as unknown as {
    creatorProfileLinkId: string;
  }[];

  const picture = { dataJson: JSON.stringify({ name: SECRET }), hideHead: false };
  openBodyViews(context).save(ada.userId, 'front', new Uint8Array([1]), picture);
  context.database
    .prepare("INSERT INTO voice_sessions (id, user_id, started_at) VALUES ('adas-talk', ?, 0)")
    .run(ada.userId);

  const ids: Record<string, string> = {
    'creator-profiles': ada.creatorProfileId,
    personalization: ada.creatorProfileId,
    buddies: ada.creatorProfileId,
    links: link?.creatorProfileLinkId ?? '',
    followers: ada.creatorProfileId,
    suggestions: ada.creatorProfileId,
    'partner-invites': 'ada',
    creators: ada.creatorProfileId,
    contacts: ada.userId,
    'close-friends': ada.userId,
    blocked: ada.userId,
    members: bea.userId,

    items: 'PLANK',
    'workout-logs': put('workouts', 'adas-log', { ...log, workoutId: 'adas-log' }),
    workouts: 'adas-log',
    'from-workout': 'adas-log',
    feed: 'adas-log',
    stories: 'adas-log',
    posts: post.userPostId,
    'workout-programs': String(written.workoutProgramId),
    identifier: String(written.workoutProgramId),
    day: String(week?.workoutProgramDays[0]?.workoutId),
    exercises: await make('/exercises', 'exerciseCode', {
      exerciseTranslations: [{ exerciseName: SECRET }],
    }),
    'exercise-lists': await make('/exercise-lists', 'exerciseListId', { exerciseListName: SECRET }),
    import: await make('/workouts/import', 'workoutImportEntryId', {
      url: 'https://www.youtube.com/watch?v=abcdefghijk',
    }),

    instances: putGoal(ada, 'adas-goal', { visibility: isShown ? 'PUBLIC' : 'PRIVATE' }),
    invites: await invite('beas-goal'),
    'kept-together': 'kept-with-bea',

    'meal-plans': put(
      'meal_plans',
      'adas-plan',
      createMealPlan({ mealPlanId: 'adas-plan', name: SECRET, dayCount: 1 }),
    ),
    recipes: await make('/creator-profiles/me/nutrition/recipes', 'recipeId', {
      name: SECRET,
      visibility: isShown ? 'PUBLIC' : 'PRIVATE',
    }),
    'shopping-lists': put('shopping_lists', 'adas-list', {
      shoppingListId: 'adas-list',
      title: SECRET,
      items: [],
    }),

    'fitness-activities': fitnessActivityId,
    'by-external-id': 'adas-run',
    'shown-activity': shown.data.fitnessActivityId,
    routes: await make('/routes', 'routeId', { fitnessActivityId, name: SECRET, isPublic: isShown }),
    segments,
    'privacy-zones': zones,
    'running-plans': await make('/user/running-plans', 'userRunningPlanId', {
      recipeToken: '1_5k_8_2025-03-03_136_90_40_0_regular',
      title: SECRET,
    }),
    sessions: 'any',

    'creator-squads': squadId,
    squads: squadId,
    shared: shareCode,
    'gym-locations': 'adas-gym',

    conversations,
    conversation,
    messages,
    stickers: 'any',
    'media-assets': String(
      openMediaAssets(context).keep(ada.userId, asset, new Uint8Array([1])).mediaAssetId,
    ),
  };
  const pet = await toPng(new Pix(REVURU_FRAME.width, REVURU_FRAME.height));
  ids['pet-picture'] = String(openMediaAssets(context).keep(ada.userId, asset, pet).mediaAssetId);
  ids['poop-logs'] = await make('/poop-logs', 'poopLogId', {
    bristolType: 4,
    rating: 5,
    loggedAt: `${today}T00:00:00Z`,
    locationName: SECRET,
    visibility: 'PRIVATE',
  });
  ids.comments = await make('/feed/adas-log/comments', 'commentId', { text: SECRET });
  await ask(ada, '/user/wearables/garmin/workouts', { workoutId: ids.workouts });
  const garmin = await callApi<{ pushes: { garminPushId: string }[] }>(
    server,
    'GET',
    '/user/wearables/garmin',
    ada,
  );
  ids.pushes = String(garmin.data.pushes[0]?.garminPushId);

  // Bea coaches Ada, and Ada coaches Cleo.
  const cleo = signedIn(server, 'cleo');
  const coachOf = async (coach: Person, client: Person) => {
    await ask(
      coach,
      `/coaches/${coach.creatorProfileId}`,
      { slug: coach.userName, displayName: SECRET },
      'PUT',
    );
    const path = `/coaches/by-slug/${coach.userName}/answer`;
    const { relationship } = await ask(client, path, { accept: true });
    return String((relationship as { id: string }).id);
  };
  await coachOf(bea, ada);
  ids.relationships = await coachOf(ada, cleo);
  ids.clients = cleo.creatorProfileId;
  ids.coaches = ada.creatorProfileId;
  ids['by-slug'] = 'ada';
  const given = await ask(ada, `/coaching/clients/${ids.clients}/assignments`, {
    assignmentId: 'adas-gift',
    kind: 'PROGRAM',
    sourceId: ids['workout-programs'],
    startDate: today,
  });
  ids.assignments = 'adas-gift';
  ids.programs = String(given.assignedId);
  const copy = rows.read(cleo.userId, 'workout_programs', ids.programs);
  ids['plan-workouts'] = String(copy?.programWeeks?.[0]?.workoutProgramDays?.[0]?.workoutId);
  ids.programVersion = copy?.updatedAt ?? '';
  const aboutCleo = `/coaching/clients/${ids.clients}`;
  const coachGoal = {
    ...buildGoalRequest({ ...emptyGoalForm(today), name: SECRET }),
    goalId: 'goal-for-cleo',
  };
  ids.goals = String((await ask(ada, `${aboutCleo}/goals`, coachGoal)).id);
  const clientNote = { noteId: 'adas-note', noteDate: today, body: SECRET };
  ids.notes = String((await ask(ada, `${aboutCleo}/notes`, clientNote)).id);
  const trained = { workoutId: 'cleos-log', workoutType: 'Log', workoutLogEndedAt: `${today}T09:00:00Z` };
  const eaten = createMealPlan({ mealPlanId: 'cleos-plan', name: SECRET });
  inTransaction(context, () => {
    rows.put(cleo.userId, 'workouts', 'cleos-log', JSON.stringify({ ...trained, workoutTitle: SECRET }));
    rows.put(cleo.userId, 'meal_plans', 'cleos-plan', JSON.stringify(eaten));
  });
  const form = (formId: string) => ({
    formId,
    name: SECRET,
    blocks: [{ id: 'asked', kind: 'TEXT', label: SECRET }],
  });
  ids.forms = String((await ask(ada, '/coaching/forms', form('adas-form'))).id);
  const toCleo = { assignmentId: 'form-for-cleo', formId: ids.forms, dueDate: today };
  ids['cleos-form'] = String((await ask(ada, `${aboutCleo}/forms`, toCleo)).id);
  await ask(bea, '/coaching/forms', form('beas-form'));
  const toAda = { assignmentId: 'form-for-ada', formId: 'beas-form', dueDate: today };
  ids['adas-answers'] = String((await ask(bea, `/coaching/clients/${ada.creatorProfileId}/forms`, toAda)).id);
  const accounts = openPaymentAccounts(context);
  for (const { userId } of [ada, bea]) {
    accounts.begin(`coach:${userId}`);
    accounts.sendForms(`coach:${userId}`, 'done');
  }
  const price = {
    priceId: 'adas-price',
    name: SECRET,
    amountCents: 5000,
    currency: 'usd',
    interval: 'MONTH',
  };
  ids.prices = String((await ask(ada, '/coaching/billing/prices', price)).id);
  const payment = { priceId: ids.prices, requestId: 'cleo-pays' };
  ids.orders = String((await ask(ada, `${aboutCleo}/billing/requests`, payment)).id);
  ids['adas-order'] = openPayments(context).ask({
    id: 'ada-pays',
    seller: `coach:${bea.userId}`,
    payerId: ada.userId,
    subject: 'beas-price',
    title: SECRET,
    amountCents: 4000,
    interval: 'ONCE',
  }).id;
  await ask(cleo, `/coaches/${cleo.creatorProfileId}`, {}, 'PUT');
  const asked = await ask(cleo, '/coaching/invitations', { username: 'ada' });
  ids.asked = String(asked.id);
  await ask(ada, '/coaching/invitations/email', { emails: ['dan@mail.example'] });
  const [invitation] = openEmailInvitations(context).list(ada.userId);
  ids.invitations = invitation?.id ?? '';
  ids.invite = invitation?.token ?? '';
  await ask(ada, '/coaching/contacts/import', {
    contacts: [{ email: 'dan@mail.example', firstName: SECRET }],
  });
  const contact = context.database.prepare('SELECT contact_id FROM coaching_contacts').get();
  ids.contact = String(contact?.contact_id);

  const game = { mode: 'UNTIMED', maxPlayers: 3, userIds: [], isOpen: isShown };
  ids.games = await make('/corvantawords/games', 'gameId', { ...game, gameId: 'adas-game', bots: ['EASY'] });
  if (!isShown) await ask(ada, `/corvantawords/games/${ids.games}/start`); // until then, whoever has the link may join
  context.database.exec('UPDATE word_games SET wakes_at = NULL'); // her opponent stays still
  await ask(ada, `/corvantawords/games/${ids.games}/messages`, { messageId: 'adas-words', text: SECRET });

  // Ada runs a gym and trains there. Bea would like to have her in another one.
  const gym = openTestGym(context, ada.userId, [ada.userId], { slug: 'adas', name: SECRET });
  ids.gyms = gym.gym.orgId;
  ids.classes = 'adas-lift';
  ids.gymDay = gym.today;
  ids.plan = gym.plan.planId;
  ids.plans = ids.plan;
  const account = openPaymentAccounts(context);
  account.begin(`gym:${ids.gyms}`);
  account.sendForms(`gym:${ids.gyms}`, 'done');
  const beasGym = openTestGym(context, bea.userId, [], { slug: 'beas' });
  openMembers(context).invite(beasGym.gym, ada.userId, bea.userId);
  ids['beas-gym'] = beasGym.gym.orgId;
  ids.orgs = ids.gyms;
  openStaff(context).add(gym.gym, bea.userId, 'COACH');
  ids.staff = openStaff(context).findOfUser(ids.orgs, bea.userId)?.staffId ?? '';
  openStaff(context).add(beasGym.gym, ada.userId, 'COACH');
  const seat = { kind: 'STAFF', role: 'COACH', title: SECRET, message: null } as const;
  const asks = openOrgInvitations(context);
  const toDan = { orgId: ids.orgs, invitedBy: ada.userId, email: 'dan@mail.example' };
  ids.seatForDan = asks.add({ ...seat, ...toDan }).invitationId;
  const fromBea = { orgId: beasGym.gym.orgId, invitedBy: bea.userId, userId: ada.userId };
  ids['org-invitations'] = asks.add({ ...seat, ...fromBea }).token;
  Object.assign(ids, addAdasRoster(context, { ada: ada.userId, secret: SECRET }, gym));
  const tag = { name: SECRET, data: '12345', format: 'code128' };
  ids.keytags = await make('/me/keytags/adas-tag', 'keytagId', tag, 'PUT');
  return { ada, bea, eve, ids };
}
