import { distanceText } from '@corvanta/shared/src/activity/activity-week/weekSummary';
import type { CoachingFeedItem } from '@corvanta/shared/src/coaching/CoachingRecords';
import { awaitingReply } from '@corvanta/shared/src/coaching/clientRoster';
import { formatDuration } from '@corvanta/shared/src/units/formatDuration';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Section } from '#/components/rows/Section';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { TextAction } from '../client-profile/SheetParts';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useFeedItemLine } from '../clients/useFeedItemLine';
import { useGetCoachingFeed } from '../data/coachingReads';
import { RetryNotice } from '../data/RetryNotice';
import { useCoachingLiveQuery } from '../data/useCoachingSession';

const ICONS = { WORKOUT: 'barbell-outline', ACTIVITY: 'pulse-outline', WEIGH_IN: 'scale-outline' } as const;
const FIRST_SHOWN = 6;

/** What a client has done in the last days, for their coach to say a word about. */
export function ClientWeek({ clientId }: { clientId: string }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const lineOf = useFeedItemLine();
  const { measurementSystem } = useAuth();
  const [isWhole, setWhole] = useState(false);
  const { data, error, mutate } = useGetCoachingFeed({ query: useCoachingLiveQuery() });
  const feed = data?.data;
  if (!feed) {
    return error ? (
      <Section title={t('Last 7 days')}>
        <RetryNotice message={t('Their days could not be loaded')} onRetry={() => mutate()} />
      </Section>
    ) : null;
  }
  const items = feed.filter(({ creatorProfileId }) => creatorProfileId === clientId);
  const unanswered = new Set(awaitingReply(items));
  const open = ({ kind, id }: CoachingFeedItem) => {
    if (kind === 'WORKOUT') navigation.navigate('CoachClientWorkout', { clientId, workoutId: id });
    else if (kind === 'ACTIVITY') navigation.navigate('ActivityPost', { fitnessActivityId: id });
  };
  const figuresOf = ({ distanceMeters, durationSeconds }: CoachingFeedItem) => {
    const distance = distanceText(distanceMeters ?? 0, measurementSystem);
    return [distance && t(distance), durationSeconds && formatDuration(durationSeconds)]
      .filter(Boolean)
      .join(' · ');
  };
  return (
    <Section title={t('Last 7 days')}>
      {items.length === 0 && <Text color="textTertiary">{t('Nothing logged yet')}</Text>}
      {items.slice(0, isWhole ? items.length : FIRST_SHOWN).map((item) => {
        const isPage = item.kind !== 'WEIGH_IN';
        const figures = figuresOf(item);
        return (
          <Card
            key={item.id}
            padding="p-3"
            {...(isPage && { onPress: () => open(item) })}
            style={styles.item}
          >
            <Icon name={ICONS[item.kind]} size={22} color="textSecondary" />
            <View style={styles.texts}>
              <Text numberOfLines={1}>{lineOf(item)}</Text>
              {figures !== '' && (
                <Text variant="bodySmall" color="textSecondary">
                  {figures}
                </Text>
              )}
              {unanswered.has(item) && (
                <Text variant="bodySmall" color="primaryText">
                  {t('No word from you yet')}
                </Text>
              )}
            </View>
            {isPage && <Icon name="chevron-forward" size={20} color="textTertiary" />}
          </Card>
        );
      })}
      {!isWhole && items.length > FIRST_SHOWN && (
        <TextAction
          label={t('{count} more', { count: items.length - FIRST_SHOWN })}
          onPress={() => setWhole(true)}
        />
      )}
    </Section>
  );
}

const styles = StyleSheet.create({
  item: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
