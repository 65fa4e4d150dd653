import { initDatabaseSync } from '#/db/sync/initDatabaseSync';
import { initRunRecording } from '#/features/activity/recording/initRunRecording';
import { initChatDoor } from '#/features/chat/door/initChatDoor';
import { initGymSignup } from '#/features/gyms/host/initGymSignup';
import { initHealthExport } from '#/features/health/export/initHealthExport';
import { initGymInvitations } from '#/features/gyms/invitations/initGymInvitations';
import { initNewPeople } from '#/features/onboarding/draft/initNewPeople';
import { initWhatIsSeen } from '#/features/onboarding/whats-new/initWhatIsSeen';
import { initSquadLinks } from '#/features/people/squads/initSquadLinks';
import { initCreatorClaim } from '#/features/people/creator-claim/pendingClaim';
import { initActiveWorkout } from '#/features/training/active-workout/initActiveWorkout';
import { initFindProgram } from '#/features/training/find-program/initFindProgram';
import { initMadeWorkouts } from '#/features/training/made-workout/initMadeWorkouts';
import { initPartnerSession } from '#/features/training/partner-session/initPartnerSession';
import { initProgramImport } from '#/features/training/program-import/initProgramImport';
import { initLocalReminders } from '#/features/notifications/reminders/initLocalReminders';
import { removeLeftFiles } from '#/lib/media/passingFiles';
import { configureNotificationHandler } from '#/lib/notifications/notificationHandler';
import { startEnabledWorkspacesSync } from '#/shell/visibility/syncEnabledWorkspaces';
import { initWidgets } from '#/widgets/initWidgets';

/**
 * Work that must be done once at the start, before a person is signed in. Each part of the app adds one line, and
 * their order counts. On the phone this also runs when the system wakes the app for background work alone.
 */
export const startupLoads: (() => void)[] = [
  initDatabaseSync,
  startEnabledWorkspacesSync,
  initActiveWorkout,
  initMadeWorkouts,
  initFindProgram,
  initProgramImport,
  initPartnerSession,
  initRunRecording,
  configureNotificationHandler,
  initLocalReminders,
  initHealthExport,
  initChatDoor,
  initSquadLinks,
  initGymSignup,
  initCreatorClaim,
  initGymInvitations,
  initNewPeople,
  initWhatIsSeen,
  removeLeftFiles,
  initWidgets,
];
