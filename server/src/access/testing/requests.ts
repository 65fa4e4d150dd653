import type { OperationName } from '@corvanta/shared/src/api/operations/operations';
import { buildGoalRequest, emptyGoalForm } from '@corvanta/shared/src/coaching/goals/coachingGoalForm';
import { createMealPlan } from '@corvanta/shared/src/food/meal-plans/createMealPlan';
import { encodeLook } from '@corvanta/shared/src/games/pets/lookCode';
import { STARTER } from '@corvanta/shared/src/games/pets/look';
import { syncIdFields } from '@corvanta/shared/src/sync/protocol';
import { encode } from 'jpeg-js';
import { USUAL_RULES } from '../../gyms/openGyms.ts';
import { DAY } from './adasRecords.ts';
import { rosterRequests } from './adasRoster.ts';
import type { SampleRequest } from './SampleRequest.ts';

/** They name no record of anybody, be it in their address or in what they are sent. */
export const aboutNobody: readonly OperationName[] = [
  'registerUser',
  'resendConfirmationEmail',
  'sendPhoneCode',
  'verifyOTP',
  'verifyPhoneOTP',
  'validateOTP',
  'validatePhoneOTP',
  'changePassword',
  'changeCurrentUserContact',
  'deleteCurrentUser',
  'resetPassword',
  'loginUser',
  'refreshToken',
  'issueAppToken',
  'createAppSession',
  'signout',
  'getAccountAvailability',
  'validateSocialMediaUsername',
  'updateCurrentUserInfo',
  'changeCurrentUserContact',
  'uploadClientDiagnosticsLogs',
  'registerPushDevice',
  'requestLanguage',
  'updateNotificationPreferences',
  'createMediaAsset',
  'readRevuruPhoto',
  'unlockRevuruPieces',
  'getGymLocation',
  'getGymLocationEquipment',
  'joinGymLocation',
  'createOrg',
  'checkOrgSlug',
  'getFoodByBarcode',
  'createFoodReport',
  'resolveFoods',
  'scanFoodPhoto',
  'scanFoodText',
  'startVoiceSession',
  // Whoever knows a session's id has been invited.
  'setPartnerLiveSession',
  'clearPartnerLiveSession',
  'recordPartnerSessionJoin',
  'matchContacts',
  'generateMuscleDiagramBodyImages',
  'removeMuscleDiagramBodyImageBackground',
  'saveMuscleDiagramPersonalizationView',
  'generateRecipe',
  'generateRecipeFromPhoto',
  'generateRecipeImage',
  'getPublicMealPlan',
  'adoptPublicMealPlan',
  'getSharedMealPlan',
  'getEquipment',
  'getEquipmentGroup',
  'getExerciseTag',
  'createCreatorExerciseList',
  'createExercise',
  'suggestGoal',
  'importRouteGpx',
  'createPrivacyZone',
  'createMyRunningPlan',
  'getCurrentRunningVoicePack',
  'connectWearable',
  'disconnectWearable',
  'setGarminAiConsent',
  'sendRunSessionToGarmin',
  'getWearableHealthDaily',
  'getOnboardingProgramRecommendations',
  'getDiscoverSection',
  'getJsonList',
  'classifyImportContent',
  'createProgramImport',
  'createWorkoutImport',
  'importWorkoutLogs',
  'submitWorkoutUrlImport',
  'createCreatorSquad',
  // Whoever has a squad's code has been invited.
  'getSharedCreatorSquad',
  'joinCreatorSquad',
  'claimCreatorProfile',
  'getCreatorProfileClaimPreview',
  // So has whoever has a coach's link.
  'getCoachBySlug',
  'getCoachInvitePreview',
  'answerCoachLink',
  'inviteCoachingClient',
  'inviteCoachingClientsByEmail',
];

/** Anybody may call them with somebody else's id: they tell what people show, or do what people do to each other. */
export const openToAll: readonly OperationName[] = [
  'getCreatorProfile',
  'getCreatorProfileFollowers',
  'getCreatorProfileFollowing',
  'followCreatorProfile',
  'unfollowCreatorProfile',
  'removeFollower',
  'dismissBuddySuggestion',
  'getPartnerInvite',
  'getWorkoutNotifications',
  'setWorkoutNotifications',
  'reportCreatorProfile',
  'getCreatorProfileFitnessActivities',
  'getCreatorGoalInstances',
  'getCreatorProfileRecipes',
  'getCreatorProfileDashboardStats',
  'getCreatorProfilePrograms',
  'getCreatorProfileWorkouts',
  'getCreatorProfileLinks',
  'registerCreatorProfileLinkClick',
  'getChatContact',
  'removePartnerCloseFriend',
  'blockChatUser',
  'unblockChatUser',
  'startChatConversation',
];

const PHOTO = encode({ width: 8, height: 8, data: Buffer.alloc(256, 90) }, 50).data.toString('base64');

/** What Ada sends, so that it is carried out. Her records' ids stand wherever an id belongs. */
export function requestsWith(ids: Record<string, string>): Partial<Record<OperationName, SampleRequest>> {
  const { workouts: workoutId, 'media-assets': mediaAssetId, 'fitness-activities': fitnessActivityId } = ids;
  const stretch = { startDistanceMeters: 2500, endDistanceMeters: 3500, name: 'Mine' };
  const segment = { body: { fitnessActivityId: ids['shown-activity'], ...stretch } };
  const program = { programTitle: 'Mine', programWeeks: [], programTags: [] };
  const coachGoal = buildGoalRequest(emptyGoalForm(DAY));
  const clientForm = { ids: { forms: ids['cleos-form'] } };
  const ownForm = { ids: { forms: ids['adas-answers'] } };
  const form = { name: 'Mine', blocks: [{ id: 'asked', kind: 'TEXT', label: 'How are you?' }] };
  const seatForDan = { ids: { invitations: ids.seatForDan } };
  const answers = { answers: [{ blockId: 'asked', text: 'Well' }], expectedVersion: 1 };
  const run = {
    activityType: 'RUN',
    source: 'MANUAL',
    startedAt: `${DAY}T10:00:00Z`,
    endedAt: `${DAY}T11:00:00Z`,
    durationSeconds: 3600,
    externalId: ids['by-external-id'],
    showInFeed: true,
  };
  const spreadsheet = new FormData();
  spreadsheet.append('file', new Blob(['<table><tr><td>Milk</td></tr></table>']), 'diary.xls');
  return {
    generateVaviMagicImages: { body: { subject: 'workout', workoutId, photoBase64: PHOTO } },
    updateChatConversation: { body: { title: 'Ours' } },
    setChatTyping: { body: { isTyping: true } },
    muteChat: { body: { muted: true } },
    addChatMembers: { body: { userIds: [ids.members] } },
    setChatAdmin: { body: { admin: true } },
    sendChatMessage: { body: { kind: 'text', text: 'Hi', clientMessageId: 'tmp_next' } },
    setChatReaction: { body: { emoji: '🔥', added: true } },
    placeChatSticker: { body: { stickerId: 'heart', x: 0.5, y: 0.5, scale: 1, rotation: 0 } },

    getCreatorProfileDiaryDay: { query: `?date=${DAY}` },
    importDiaryEntries: { body: { sourceId: 'myfitnesspal', entries: [] } },
    convertDiarySpreadsheet: { body: spreadsheet },
    setDietaryProfile: { body: { dietaryProfileId: 'profile', diets: [] } },
    setNutritionTarget: {
      body: {
        programMode: 'COACHED',
        goalType: 'MAINTAIN',
        targetRatePctBWPerWeek: 0,
        dailyKcal: 2000,
        proteinG: 100,
        carbG: 200,
        fatG: 80,
      },
    },
    setFastingWindow: {
      body: { fastingEnabled: false, fastingEatStartMinutes: 0, fastingEatEndMinutes: 0 },
    },
    upsertMealPlan: { body: createMealPlan({ mealPlanId: ids['meal-plans'] ?? '', name: 'Mine' }) },
    askMealPlanAssistant: { body: { request: 'change the breakfasts', mealPlanId: ids['meal-plans'] } },
    fillMealPlan: { body: { replace: 'EMPTY' } },
    applyPantryScan: { body: { items: [] } },
    updatePantryItems: { body: [] },
    scanPantryPhoto: { body: { imageBase64: 'AAAA', userHint: 'milk' } },
    upsertRecipe: { body: { recipeId: ids.recipes, name: 'Mine' } },
    setRecipeSticker: { body: { mediaAssetId } },
    saveRevuru: { body: { code: encodeLook(STARTER), mediaAssetId: ids['pet-picture'] } },
    updateShoppingListItems: { body: [] },

    updateCoachingContact: {
      ids: { contacts: ids.contact },
      body: { email: 'mine@mail.example', expectedVersion: 1 },
    },
    deleteCoachingContact: { ids: { contacts: ids.contact }, query: '?expectedVersion=1' },
    importCoachingContacts: { body: { contacts: [] } },
    createCoachingAssignment: {
      body: {
        assignmentId: 'new',
        kind: 'PROGRAM',
        sourceId: ids['workout-programs'],
        startDate: DAY,
        replaceActive: true,
      },
    },
    getCoachingClientWorkout: { ids: { workouts: 'cleos-log' } },
    getCoachingClientMealPlan: { ids: { 'meal-plans': 'cleos-plan' } },
    generateCoachingPlan: { body: { kind: 'WORKOUT', prompt: 'Build a workout, 20 minutes' } },
    createCoachingGoal: { body: { ...coachGoal, goalId: 'new' } },
    updateCoachingGoal: { body: coachGoal },
    createCoachingClientNote: { body: { noteId: 'new', noteDate: DAY, body: 'Mine' } },
    updateCoachingClientNote: { body: { noteDate: DAY, body: 'Mine', expectedVersion: 1 } },
    archiveCoachingClientNote: { body: { expectedVersion: 1 } },
    updateCoachSettings: { body: { welcomeMessage: 'Mine' } },
    restoreCoachingDemoClients: { body: { demoKey: 'ada' } },
    createCoachStripeOnboarding: { body: { acceptServiceFee: true, platformFeeBasisPoints: 0 } },
    createCoachBillingPrice: {
      body: { priceId: 'new', name: 'Mine', amountCents: 100, currency: 'usd', interval: 'ONCE' },
    },
    requestCoachingClientPayment: { body: { priceId: ids.prices, requestId: 'new' } },
    createMyCoachingCheckout: { ids: { orders: ids['adas-order'] } },
    createCoachSquad: { body: { requestId: 'new', name: 'Mine', clientIds: [ids.clients] } },
    createCoachingFormTemplate: { body: { ...form, formId: 'new' } },
    updateCoachingFormTemplate: { body: { ...form, expectedVersion: 1 } },
    archiveCoachingFormTemplate: { body: { expectedVersion: 1 } },
    assignCoachingClientForm: { body: { assignmentId: 'new', formId: ids.forms, dueDate: DAY } },
    getCoachingClientFormSchedule: { query: `?from=${DAY}&to=${DAY}` },
    getCoachingClientForm: clientForm,
    updateCoachingClientFormAnswers: { ...clientForm, body: answers },
    cancelCoachingClientForm: { ...clientForm, body: { expectedVersion: 1 } },
    rescheduleCoachingClientForm: { ...clientForm, body: { dueDate: DAY, expectedVersion: 1 } },
    getMyCoachingForm: ownForm,
    updateMyCoachingFormAnswers: { ...ownForm, body: answers },
    updateCoachingClientProfile: { body: { onboarding: {}, expectedUpdatedAt: null } },
    updateCoachingClientTargets: { body: { weightGoalKg: 70 } },
    updateCoachingAssignment: { body: { status: 'CANCELLED' } },
    updateCoachingPlanWorkout: { body: { workoutTitle: 'Mine', workoutData: [] } },
    updateCoachingProgramTimeOff: { body: { expectedVersion: 0, periods: [] } },
    updateCoachingClientProgram: { body: { ...program, expectedUpdatedAt: ids.programVersion } },
    respondToCoachingInvitation: { ids: { relationships: ids.asked }, body: { accept: false } },
    upsertCoach: { body: { slug: 'mine' } },

    addCreatorExerciseListItem: { body: { exerciseCode: ids.exercises } },
    analyzeExerciseVideo: { body: { mediaAssetId } },
    clapWorkoutLog: { body: { count: 1 } },
    clapFitnessActivity: { body: { count: 1 } },
    clapUserPost: { body: { count: 1 } },
    setStoryHidden: { body: { hidden: true } },
    createFeedComment: { body: { text: 'Mine' } },
    setWorkoutNotifications: { body: { isOn: true } },
    createPoopLog: { body: { bristolType: 4, rating: 5, loggedAt: `${DAY}T10:00:00Z` } },
    updatePoopLog: { body: { visibility: 'PRIVATE' } },
    setPoopCloseFriends: { body: { creatorProfileIds: [] } },
    importPoopLogs: { body: spreadsheet },
    getFeedIndex: { query: `?feedType=squad&squadId=${ids.squads}` },
    createUserPost: { body: { content: 'Mine' } },
    reportVoiceUsage: { ids: { session: 'adas-talk' }, body: { secondsUsed: 1, toolCallCount: 1 } },
    createWorkoutProgram: { body: { ...program, programBackgroundImageMediaAssetId: mediaAssetId } },
    updateWorkoutProgram: { body: program },
    generateWorkout: { body: { sourceWorkoutId: workoutId, prompt: 'harder' } },

    inviteToGoalInstance: { body: { username: 'eve' } },
    leaveGoalInstance: { ids: { instances: ids['kept-together'] } },
    respondGoalInvite: { body: { accept: true } },

    upsertCreatorProfileFitnessActivity: { body: run },
    importCreatorProfileFitnessActivities: { body: { activities: [run] } },
    updateCreatorProfileFitnessActivity: { body: { title: 'Mine', mediaAssetIds: [mediaAssetId] } },
    setFitnessActivityFeedVisibility: { body: { showInFeed: true } },
    addCreatorProfileWeightLog: {
      body: { weightKg: 80, recordedAt: `${DAY}T07:00:00.000Z`, notes: null, mediaAssetIds: [mediaAssetId] },
    },
    createRoute: { body: { fitnessActivityId, name: 'Mine' } },
    updateRoute: { body: { isPublic: false } },
    createSegment: segment,
    previewSegment: segment,
    updateMyRunningPlan: { body: { expectedRevision: 1, title: 'Mine' } },
    upsertMyRunningPlanSession: { body: { completed: true } },

    sendRouteToGarmin: { body: { routeId: ids.routes } },
    sendWorkoutToGarmin: { body: { workoutId } },
    sendWorkoutsToGarmin: { body: { items: [{ workoutId }] } },

    updateOrg: { body: { name: 'Mine' } },
    updateOrgBookingRules: { body: USUAL_RULES },
    inviteOrgStaff: { body: { role: 'ADMIN', userIds: [], emails: ['mine@mail.example'] } },
    resendOrgInvitation: seatForDan,
    cancelOrgInvitation: seatForDan,
    updateOrgStaff: { body: { role: 'ADMIN' } },
    transferOrg: { body: { staffId: ids.staff } },
    leaveOrg: { ids: { orgs: ids['beas-gym'] } },
    ...rosterRequests(ids),
    bookMyGymClass: { body: { bookingId: 'new', date: ids.gymDay } },
    cancelMyGymClass: { query: `?date=${ids.gymDay}` },
    createMyGymCheckout: { body: { requestId: 'new', planId: ids.plan } },
    declineMyGym: { ids: { gyms: ids['beas-gym'] } },
    upsertCurrentUserKeytag: { body: { name: 'Mine', data: '67890', format: 'code128' } },

    updateCreatorSquad: { body: { name: 'Ours' } },
    addCreatorSquadItem: { body: { creatorProfileId: ids['creator-profiles'] } },
    removeCreatorSquadItem: { ids: { items: ids['creator-profiles'] } },
    updateGymLocation: { body: { locationName: 'Mine' } },
    updateGymPlan: { body: { priceCents: 2500 } },
    createGymLocation: { body: { locationName: 'Mine', bannerPhotoUrl: mediaAssetId } },
    updateCreatorProfile: { body: { displayName: 'Mine' } },
    updateCreatorProfileLinks: { body: { links: [{ title: 'Mine', linkType: 'content' }] } },
    updateSquadSettings: { body: { notifyLevel: 'NONE' } },
    getCreatorSquadWidgets: { query: `?squadIds=${ids.squads}` },

    startChatConversation: { body: { userId: ids.members } },
    createCorvantaWordsGame: {
      body: { gameId: 'new', mode: 'UNTIMED', maxPlayers: 2, bots: ['EASY'], userIds: [] },
    },
    makeCorvantaWordsMove: { body: { type: 'RESIGN', expectedVersion: 2 } },
    previewCorvantaWordsMove: { body: { placements: [] } },
    postCorvantaWordsGameMessage: { body: { messageId: 'new', text: 'Mine' } },
    postCorvantaWordsLobbyMessage: { body: { messageId: 'new', text: 'Mine' } },
    sendChallengeInvites: {
      body: { roomId: 'room', challengeType: 'PUSHUPS', conversationId: ids.conversations },
    },
    sync: { body: { pull: true, changes: takeover(ids) } },
  };
}

/** Changes to Ada's records, as a device sends them. */
function takeover(ids: Record<string, string>) {
  const rows = {
    workouts: ids.workouts,
    goal_instances: ids.instances,
    meal_plans: ids['meal-plans'],
    recipes: ids.recipes,
    shopping_lists: ids['shopping-lists'],
  };
  const changes = Object.entries(rows).map(([table, id = '']) => {
    const idField = syncIdFields[table as keyof typeof rows];
    const record = { [idField]: id, payloadJson: JSON.stringify({ [idField]: id }) };
    return [table, { updated: [record] }];
  });
  return Object.fromEntries(changes) as object;
}
