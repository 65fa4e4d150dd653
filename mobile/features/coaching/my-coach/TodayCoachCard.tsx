import { canRespondToInvite } from '@corvanta/shared/src/coaching/coachingConsent';
import { useEffect } from 'react';
import { View } from 'react-native';
import type { TodayCardProps } from '#/features/goals/today-places/todayPlaces';
import { useIsFocused } from '@react-navigation/native';
import { useCoachingSession } from '../data/useCoachingSession';
import { ActiveCoachCard } from './ActiveCoachCard';
import { InvitationCard } from './InvitationCard';

/** The person's coach, or the latest who would like to be. */
export function TodayCoachCard({ onHeight }: TodayCardProps) {
  const { activeRelationship, pendingInvites, isLoading } = useCoachingSession(useIsFocused());
  const [invitation] = pendingInvites;
  const isAsked = invitation !== undefined && canRespondToInvite(invitation);
  const isEmpty = !activeRelationship && !isAsked;
  useEffect(() => {
    if (isEmpty && !isLoading) onHeight(0);
  }, [isEmpty, isLoading, onHeight]);
  if (isEmpty) return null;
  return (
    <View onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}>
      {activeRelationship ? (
        <ActiveCoachCard relationship={activeRelationship} />
      ) : (
        invitation && <InvitationCard invitation={invitation} />
      )}
    </View>
  );
}
