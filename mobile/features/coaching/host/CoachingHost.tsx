import { currentAssignments } from '@corvanta/shared/src/coaching/coachingAssignments';
import {
  coachingFormNotificationTarget,
  formPlaceOf,
} from '@corvanta/shared/src/coaching/forms/formNotification';
import { showCoachingEntry } from '@corvanta/shared/src/coaching/coachingAccess';
import { useEffect } from 'react';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { coachStanding } from '#/features/chat/store/coachStanding';
import { type TodayCardProps, todayPlaces } from '#/features/goals/today-places/todayPlaces';
import { notificationPlaces } from '#/features/people/notifications/notificationPlaces';
import { profilePlaces } from '#/features/people/profile/profilePlaces';
import {
  type ClientProgramEditorProps,
  clientPrograms,
} from '#/features/training/program-editor/clientPrograms';
import { type CoachBesideProps, coachedTraining } from '#/features/training/programs/coachedTraining';
import {
  type ClientWorkoutEditorProps,
  clientWorkouts,
} from '#/features/training/workout-editor/clientWorkouts';
import { useToday } from '#/hooks/useToday';
import { useAuth } from '#/lib/session/useAuth';
import { changeUserSettings, useUserSetting } from '#/lib/session/userSettings';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useIsWorkspaceEnabled } from '#/shell/visibility/workspaceVisibility';
import { useCoachingAccountId } from '../data/coachingAccount';
import { useGetCoachingClients, useGetMyCoaching } from '../data/coachingReads';
import { useCoachingSession } from '../data/useCoachingSession';
import { CoachLinksHost } from '../links/CoachLinksHost';
import type { ClientThemeProps } from '../my-coach/ClientThemeHost';
import { useCoachSquads } from '../squads/useCoachSquads';
import { useAssignedContentAutoSync } from '../my-coach/useAssignedContentAutoSync';

const TodayCoachCard = createLazyPart<TodayCardProps>(
  async () => (await import('../my-coach/TodayCoachCard')).TodayCoachCard,
);

const CoachBeside = createLazyPart<CoachBesideProps>(
  async () => (await import('../my-coach/CoachBeside')).CoachBeside,
);

const ClientProgramEditor = createLazyPart<ClientProgramEditorProps>(
  async () => (await import('../client/ClientProgramEditor')).ClientProgramEditor,
);
const ClientWorkoutEditor = createLazyPart<ClientWorkoutEditorProps>(
  async () => (await import('../client/ClientWorkoutEditor')).ClientWorkoutEditor,
);
const CoachInviteHost = createLazyPart(
  async () => (await import('../clients/CoachInviteHost')).CoachInviteHost,
);
const ClientThemeHost = createLazyPart<ClientThemeProps>(
  async () => (await import('../my-coach/ClientThemeHost')).ClientThemeHost,
);

/** Tells the rest of the app who coaches whom. */
export function CoachingHost() {
  const { isCoach, isActivelyCoached, wasCoached } = useCoachingSession();
  const isOffered = showCoachingEntry({ isCoach }, useIsWorkspaceEnabled('coaches'));
  useEffect(() => todayPlaces.fill({ coach: TodayCoachCard }), []);
  // For everybody: whoever coaches nobody any more reads there that it isn't theirs.
  useEffect(() => clientPrograms.fill({ ClientProgramEditor }), []);
  useEffect(() => clientWorkouts.fill({ ClientWorkoutEditor }), []);
  useEffect(() => profilePlaces.fill({ hasCoaching: isOffered, wasCoached }), [isOffered, wasCoached]);
  useTimeZoneReport();
  return (
    <>
      {isActivelyCoached && <ClientSide />}
      {isCoach && <CoachSide />}
      <CoachLinksHost />
    </>
  );
}

function ClientSide() {
  const navigation = useRootStackNavigation();
  const today = useToday();
  const mine = useGetMyCoaching().data?.data;
  const assignments = mine?.assignments;
  useAssignedContentAutoSync(assignments);
  const program = currentAssignments(assignments ?? [], today).find(({ kind }) => kind === 'PROGRAM');
  const programId = program?.assignedId ?? null;
  useEffect(
    () =>
      coachedTraining.fill({
        programId,
        openCoach: () => navigation.navigate('MyCoach'),
        CoachBeside,
      }),
    [navigation, programId],
  );
  const ownCoachUserId = mine?.relationship?.coach.userId ?? null;
  useEffect(() => coachStanding.fill({ ownCoachUserId }), [ownCoachUserId]);
  const decides = mine?.appTheme || mine?.allowedThemes?.length;
  return mine?.relationship && decides ? (
    <ClientThemeHost key={mine.relationship.id} relationshipId={mine.relationship.id} settings={mine} />
  ) : null;
}

function CoachSide() {
  const navigation = useRootStackNavigation();
  const accountId = useCoachingAccountId();
  useEffect(
    () =>
      notificationPlaces.fill({
        openCoachingForm: (notification) => {
          const target = coachingFormNotificationTarget(notification, accountId);
          if (target) navigation.navigate('CoachClientDetail', formPlaceOf(target));
          return target !== null;
        },
      }),
    [accountId, navigation],
  );
  const roster = useGetCoachingClients().data?.data;
  const { squads } = useCoachSquads();
  useEffect(
    () => coachStanding.fill({ coachSquadIds: squads?.map(({ creatorSquadId }) => creatorSquadId) ?? [] }),
    [squads],
  );
  useEffect(() => {
    const active = roster?.filter(({ status }) => status === 'ACTIVE');
    return coachStanding.fill({
      isCoach: true,
      clientUserIds: active?.map(({ client }) => client.userId) ?? [],
      roster: active,
    });
  }, [roster]);
  return <CoachInviteHost />;
}

/** Coaches plan for their clients' days, which begin where the clients are. */
function useTimeZoneReport() {
  const known = useUserSetting('timeZone');
  const userId = useAuth().authData?.userInfo.userId;
  useEffect(() => {
    const { timeZone } = Intl.DateTimeFormat().resolvedOptions();
    if (userId && timeZone && timeZone !== known) void changeUserSettings({ timeZone });
  }, [known, userId]);
}
