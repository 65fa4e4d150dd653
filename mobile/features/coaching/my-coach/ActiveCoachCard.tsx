import { awaitedOfClient } from '@corvanta/shared/src/coaching/awaitedOfClient';
import { coachCardLine } from '@corvanta/shared/src/coaching/coachingAssignments';
import type { CoachingRelationship } from '@corvanta/shared/src/coaching/CoachingRecords';
import { chatStore } from '#/features/chat/store/chatStore';
import { coachedTraining } from '#/features/training/programs/coachedTraining';
import { useLocalProgramProgress } from '#/features/training/programs/useProgram';
import { useStorePart } from '#/hooks/useStorePart';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useCoachingAccountId } from '../data/coachingAccount';
import { useGetMyCoaching } from '../data/coachingReads';
import { useCoachingLiveQuery } from '../data/useCoachingSession';
import { useCoachingChat } from '../data/useCoachingChat';
import { useMyCoachingForms } from '../forms/formReads';
import { useMyCoachingBilling } from '../payments/billingReads';
import { CoachCardView } from './CoachCardView';
import { useBreakLine } from './useBreakLine';
import { useAssignedContentAutoSync } from './useAssignedContentAutoSync';

/** Who coaches the person, how the week goes, and the way to write to them. */
export function ActiveCoachCard({ relationship }: { relationship: CoachingRelationship }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const today = useToday();
  const { conversationId, coach } = relationship;
  const unread = useStorePart(
    chatStore,
    ({ conversations }) => conversations[conversationId ?? '']?.unreadCount ?? 0,
  );
  const mine = useGetMyCoaching({ query: useCoachingLiveQuery() }).data?.data;
  useAssignedContentAutoSync(mine?.assignments);
  const { openChat, isOpening } = useCoachingChat();
  const adherence = mine?.adherencePercent ?? relationship.adherencePercent;
  const { programId } = coachedTraining.use();
  const program = useLocalProgramProgress().progress.find((one) => one.workoutProgramId === programId);
  const breakLine = useBreakLine(program?.programTimeOff);
  const orders = useMyCoachingBilling().data?.data.orders ?? [];
  const forms =
    useMyCoachingForms(useCoachingAccountId(), { query: useCoachingLiveQuery() }).data?.data ?? [];
  return (
    <CoachCardView
      coach={coach}
      line={breakLine ?? coachCardLine(adherence, mine?.assignments, today, t)}
      awaited={awaitedOfClient({ orders, forms }, today)}
      unread={unread}
      isOpening={isOpening}
      onPress={() => navigation.navigate('MyCoach')}
      onMessage={() => openChat(relationship)}
    />
  );
}
