/*
 * Ranks the people of a battle and draws one row for each: rank, avatar, name and what they
 * achieved. The raw result passes through getPushupBattleResult first, and without a usable one
 * the card and its heading are both left out. The game that was played then decides whether a row
 * ends in points or in push-ups.
 */
import {
  getBattleGame,
  getPushupBattleResult,
  rankPushupBattleParticipants,
} from '@corvanta/shared/src/training/workout/pushupBattle';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { Card } from '#/components/kit/Card';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

/** How a battle of push-ups ended that this workout was a part of. */
export function PushupBattleCard({ workout }: { workout: Workout }) {
  const { t } = useLocalization();
  const result = getPushupBattleResult(workout.pushupBattleResult);
  // The hook above stands before this early return, since React needs the same hooks on each
  // render.
  if (!result) return null;
  // A scored game shows points, with a missing score as 0. Otherwise reps are shown, where 1 gives
  // "1 push-up" and 12 gives "12 push-ups".
  const isScored = getBattleGame(result) === 'FLAPPY_BURN';
  return (
    <>
      <SectionTitle title={t('Push-up battle')} />
      <Card style={styles.card}>
        {rankPushupBattleParticipants(result).map(({ id, name, rank, reps, score = 0 }) => (
          <View key={id} style={styles.row}>
            <Text variant="numberSmall" color={rank === 1 ? 'warning' : 'textSecondary'} style={styles.rank}>
              {rank}
            </Text>
            <Avatar name={name} size={36} />
            <Text variant="label" numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            <Text variant="numberSmall">
              {isScored
                ? t('{count} points', { count: score })
                : reps === 1
                  ? t('1 push-up')
                  : t('{count} push-ups', { count: reps })}
            </Text>
          </View>
        ))}
      </Card>
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  rank: { minWidth: 20 },
  name: { flex: 1 },
});
