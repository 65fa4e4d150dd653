import { coachCardLine } from '@corvanta/shared/src/coaching/coachingAssignments';
import type { CoachingRelationship } from '@corvanta/shared/src/coaching/CoachingRecords';
import { chatStore } from '#/features/chat/store/chatStore';
import { useStorePart } from '#/hooks/useStorePart';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useGetMyCoaching } from '../data/coachingReads';
import { useCoachingLiveQuery } from '../data/useCoachingSession';
import { useCoachingChat } from '../data/useCoachingChat';
import { CoachCardView } from './CoachCardView';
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
  return (
    <CoachCardView
      coach={coach}
      line={coachCardLine(adherence, mine?.assignments, today, t)}
      unread={unread}
      isOpening={isOpening}
      onPress={() => navigation.navigate('MyCoach')}
      onMessage={() => openChat(relationship)}
    />
  );
}
