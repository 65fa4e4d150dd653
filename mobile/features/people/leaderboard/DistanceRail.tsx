import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { formatStatValue, rankPeople } from '@corvanta/shared/src/people/leaderboardStats';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmojiExplosionProvider } from '#/components/bursts/EmojiExplosionProvider';
import { Avatar } from '#/components/kit/Avatar';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useGetBuddyLeaderboard } from '#/lib/api/hooks/useGetBuddyLeaderboard.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';

interface DistanceRailProps {
  accent: string;
  units: MeasurementSystem;
  /** What is being recorded counts already. */
  liveDistanceM: number;
}

const WEEK = { period: 'week', feedType: 'following' };
const MOST_SHOWN = 4;

/** Who has gone how far this week, beside the map of a recording. */
export function DistanceRail({ accent, units, liveDistanceM }: DistanceRailProps) {
  const { t } = useLocalization();
  const ownId = useAuth().authData?.userInfo?.creatorProfileId;
  const people = useGetBuddyLeaderboard(WEEK).data?.data;
  const liveKm = Math.floor(liveDistanceM / 100) / 10;
  const board = useMemo(() => {
    const live = (people ?? []).map((person) =>
      person.creatorProfileId === ownId
        ? { ...person, stats: { ...person.stats, distance: (person.stats?.distance ?? 0) + liveKm } }
        : person,
    );
    return rankPeople(live, 'distance').slice(0, MOST_SHOWN);
  }, [liveKm, ownId, people]);
  // Alone there is nobody to catch up with.
  if (board.length < 2) return null;
  return (
    <EmojiExplosionProvider poolSize={60}>
      <View style={styles.rail}>
        {board.map(({ person, value }) => {
          const isOwn = person.creatorProfileId === ownId;
          return (
            <View key={person.creatorProfileId} style={styles.row}>
              <View style={[styles.ring, { borderColor: isOwn ? accent : 'transparent' }]}>
                <Avatar
                  size={26}
                  uri={person.profilePhoto?.fileUrl}
                  name={isOwn ? t('You') : getCreatorDisplayName(person, t('Somebody'))}
                />
              </View>
              <Text variant="labelSmall" color="#ffffff">
                {formatStatValue(value, 'distance', units)}
              </Text>
            </View>
          );
        })}
      </View>
    </EmojiExplosionProvider>
  );
}

const styles = StyleSheet.create({
  rail: { gap: spacing.xs, padding: spacing.sm, borderRadius: 20, backgroundColor: 'rgba(10, 10, 10, 0.6)' },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  ring: { borderWidth: 2, borderRadius: 16 },
});
