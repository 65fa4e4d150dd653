import type { ArrivedNotification, Presentation } from '#/platform/notifications/notification';
import { setArrivalHandler } from '#/platform/notifications/notifications';
import { getChallengeInvites, getChatNotifications, readChallengeInvite } from './arrivingMessages';
import { refreshNotificationInbox } from './notificationInbox';
import { readNotificationData, readText } from './PushNotificationData';
import { RECIPE_TIMER_NOTIFICATION_TYPE } from './recipeTimerNotification';
import { REST_TIMER_NOTIFICATION_TYPE } from './restTimerNotification';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const SILENT: Presentation = { shows: false, sounds: false };
const FULL: Presentation = { shows: true, sounds: true };

/** The open app shows these in its own screens. */
const SHOWN_IN_APP = new Set<string | undefined>([
  'WorkoutLike',
  'ActivityClap',
  'Follow',
  'WorkoutCompleted',
  'WorkoutLogStarted',
  REST_TIMER_NOTIFICATION_TYPE,
  RECIPE_TIMER_NOTIFICATION_TYPE,
]);

/** Call this at the start. It decides for each type of notification how it shows while the app is open. */
export const configureNotificationHandler = () => setArrivalHandler(takeNotification);

function takeNotification(arrived: ArrivedNotification): Presentation {
  const { type, conversationId } = readNotificationData(arrived.data);
  if (type && type !== REST_TIMER_NOTIFICATION_TYPE) refreshNotificationInbox();

  const invite = readChallengeInvite(arrived);
  const { showInvite } = getChallengeInvites();
  if (invite && showInvite) {
    reportFailure(() => showInvite(invite));
    return SILENT;
  }
  if (type === 'ChatMessage') return takeChatMessage(conversationId, readText(arrived.body) ?? '');
  return SHOWN_IN_APP.has(type) ? SILENT : FULL;
}

function takeChatMessage(conversationId: string | undefined, text: string): Presentation {
  const chat = getChatNotifications();
  if (conversationId && chat.isThreadOnScreen(conversationId)) return SILENT;
  reportFailure(chat.refreshConversations);
  const { messagesEnabled, playSound } = chat.getPreferences();
  const isWanted = messagesEnabled && (!conversationId || chat.isWanted(conversationId, text));
  return isWanted ? { shows: true, sounds: playSound } : SILENT;
}

/** The phone waits only a moment for the answer, so these side effects must neither delay nor fail it. */
const reportFailure = (work: () => unknown) => void (async () => work())().catch(reportUnexpected);
