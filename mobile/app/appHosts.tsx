import { type ComponentType, memo, useEffect } from 'react';
import { HeartRateHost } from '#/features/activity/heart-rate/HeartRateHost';
import { RecordingUploadsHost } from '#/features/activity/finished-recordings/RecordingUploadsHost';
import { RunCoachHost } from '#/features/activity/run-plans/RunCoachHost';
import { RunRecordingHost } from '#/features/activity/run-recorder/RunRecordingHost';
import { SessionsHost } from '#/features/activity/session-recorders/SessionsHost';
import { BodyMapHost } from '#/features/body/muscle-map/BodyMapHost';
import { CoachingHost } from '#/features/coaching/host/CoachingHost';
import { MealPlansHost } from '#/features/food/meal-plans/MealPlansHost';
import { AssistantHost } from '#/features/chat/assistant/AssistantHost';
import { ChatSessionBridge } from '#/features/chat/store/ChatSessionBridge';
import { RecipesHost } from '#/features/food/recipes/RecipesHost';
import { DropsUnlockHost } from '#/features/drops/DropsUnlockHost';
import { PoopRainHost } from '#/features/drops/PoopRainHost';
import { CountdownHost } from '#/features/goals/goal-countdown/CountdownHost';
import { PetHost } from '#/features/games/pet/PetHost';
import { PushupBattlesHost } from '#/features/games/pushup-battles/PushupBattlesHost';
import { GymsHost } from '#/features/gyms/host/GymsHost';
import { StaffGymsHost } from '#/features/gyms/staff/StaffGymsHost';
import { GymInviteCapture } from '#/features/gyms/invitations/GymInviteCapture';
import { HealthSyncHost } from '#/features/health/sync/HealthSyncHost';
import { ClaimInvitation } from '#/features/people/creator-claim/ClaimInvitation';
import { HiddenModesHost } from '#/features/hidden-modes/HiddenModesHost';
import { PeopleHost } from '#/features/people/host/PeopleHost';
import { SquadsHost } from '#/features/people/squads/SquadsHost';
import { StoriesHost } from '#/features/people/stories/StoriesHost';
import { ShareCardsHost } from '#/features/share-cards/host/ShareCardsHost';
import { ExerciseCacheBootstrap } from '#/features/training/exercise-cache/ExerciseCacheBootstrap';
import { IntervalHost } from '#/features/training/intervals/IntervalHost';
import { LockScreenHost } from '#/features/training/lock-screen/LockScreenHost';
import { PartnerSessionHost } from '#/features/training/partner-session/PartnerSessionHost';
import { QuickToolsHost } from '#/features/training/quick-tools/QuickToolsHost';
import { WorkoutTourHost } from '#/features/training/workout-tour/WorkoutTourHost';
import { VoiceDockHost } from '#/features/voice/dock/VoiceDockHost';
import { VoiceMicLayer } from '#/features/voice/mic/VoiceMicLayer';
import { WatchBridgeHost } from '#/watch/WatchBridgeHost';
import { WidgetsHost } from '#/widgets/WidgetsHost';
import { WordsTurnHost } from '#/workspaces/corvantawords/WordsTurnHost';
import { useAwaitsFirstSync } from '#/db/sync/useAwaitsFirstSync';
import { PagerTourHost } from './pager/tour/PagerTourHost';
import { ReleaseMomentHost } from '#/features/onboarding/whats-new/ReleaseMomentHost';
import { useFetchAhead } from '#/hooks/useFetchAhead';
import { useNotificationInboxSync } from '#/lib/notifications/useNotificationInboxSync';
import { useForegroundUserRefresh } from '#/lib/session/useForegroundUserRefresh';
import { keepFocus } from '#/platform/accessibility/keepFocus';
import { fetchCodeAhead } from '#/platform/code/fetchCodeAhead';
import { screenCode } from '#/shell/navigation/screensAhead';
import { DiscoverHdrBridge } from './bridges';
import { ErrorBoundary } from './ErrorBoundary';
import { rootScreens } from './screens/rootScreens';
import { HealthCheckHost } from './HealthCheckHost';
import { HiddenMenuHost } from './HiddenMenuHost';
import { RefusedSavesHost } from './RefusedSavesHost';
import { ClaimDeepLinkCapture } from './links/ClaimDeepLinkCapture';
import { LeftPicturesHost } from './LeftPicturesHost';
import { TimeZoneHost } from './TimeZoneHost';

function ForegroundUserRefresh() {
  useForegroundUserRefresh();
  return null;
}

function NotificationInboxSync() {
  useNotificationInboxSync();
  return null;
}

function KeptFocus() {
  useEffect(keepFocus, []);
  return null;
}

/** Every screen opens without a network, also one that nobody has opened before. */
function AllCodeAhead() {
  useFetchAhead(fetchCodeAhead, !useAwaitsFirstSync());
  return null;
}

/** Pages can have the code of those that are likely next at hand. */
function ScreenCode() {
  useEffect(() => screenCode.fill({ fetchAhead: (name) => rootScreens[name].fetchAhead() }), []);
  return null;
}

/**
 * Components that run for the whole app and draw nothing, or draw above everything. They stand inside every provider and
 * the navigation, in this order, once the first signed-in screen is there. Each part of the app adds its own.
 */
const hosts: ComponentType[] = [
  ForegroundUserRefresh,
  KeptFocus,
  ScreenCode,
  AllCodeAhead,
  NotificationInboxSync,
  ClaimDeepLinkCapture,
  DiscoverHdrBridge,
  AssistantHost,
  ChatSessionBridge,
  PeopleHost,
  SquadsHost,
  StoriesHost,
  ShareCardsHost,
  CoachingHost,
  GymsHost,
  StaffGymsHost,
  GymInviteCapture,
  ClaimInvitation,
  HealthCheckHost,
  TimeZoneHost,
  LeftPicturesHost,
  ExerciseCacheBootstrap,
  RefusedSavesHost,
  BodyMapHost,
  IntervalHost,
  QuickToolsHost,
  PartnerSessionHost,
  PushupBattlesHost,
  WordsTurnHost,
  PetHost,
  RecordingUploadsHost,
  RunRecordingHost,
  RunCoachHost,
  SessionsHost,
  DropsUnlockHost,
  PoopRainHost,
  HiddenModesHost,
  PagerTourHost,
  ReleaseMomentHost,
  RecipesHost,
  MealPlansHost,
  HeartRateHost,
  CountdownHost,
  HealthSyncHost,
  WidgetsHost,
  WorkoutTourHost,
  VoiceMicLayer,
  VoiceDockHost,
  WatchBridgeHost,
  LockScreenHost,
  HiddenMenuHost,
];

/** A host that fails stays away until the next start. The others go on. What is around them changes often, and none minds. */
export const AppHosts = memo(() =>
  hosts.map((Host) => (
    <ErrorBoundary key={hosts.indexOf(Host)} fallback={() => null}>
      <Host />
    </ErrorBoundary>
  )),
);
