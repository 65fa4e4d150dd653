import { CHALLENGE_GAME_TITLES, type ChallengeGame } from '@corvanta/shared/src/games/pushups/challengeGames';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { ChallengeParticipantState } from '../room/ChallengeRoom';
import { sortByCount, sortByFlight } from '../room/standings';
import { SavedLine, type Saving } from './SavedLine';
import { describeFlight } from './SoloResult';

interface BattleResultsProps {
  game: ChallengeGame;
  rows: readonly ChallengeParticipantState[];
  selfId: string;
  /** Null for whoever has only watched. */
  saving: Saving | null;
  onRetry: () => void;
}

/** Who has done how much. Equals share a place. */
export function BattleResults({ game, rows, selfId, saving, onRetry }: BattleResultsProps) {
  const { t } = useLocalization();
  const isFlappy = game === 'FLAPPY_BURN';
  const valueOf = ({ score, count }: ChallengeParticipantState) => (isFlappy ? score : count);
  const sorted = isFlappy ? sortByFlight(rows) : sortByCount(rows);
  const isEqual = (a: ChallengeParticipantState, b: ChallengeParticipantState) =>
    valueOf(a) === valueOf(b) && (!isFlappy || a.survivedMs === b.survivedMs);
  const ranks = sorted.map((row) => sorted.findIndex((other) => isEqual(other, row)) + 1);
  const [winner, second] = sorted;
  const title =
    !winner || !second
      ? t(CHALLENGE_GAME_TITLES[game])
      : isEqual(winner, second)
        ? t('A draw')
        : winner.id === selfId
          ? t('You win!')
          : t('{name} wins', { name: winner.name });
  return (
    <View style={styles.card}>
      <Text variant="h2" color="#FFFFFF" align="center" accessibilityLiveRegion="polite">
        {title}
      </Text>
      <View style={styles.rows}>
        {sorted.map((row, index) => (
          <View key={row.id} style={[styles.row, row.id === selfId && styles.own]}>
            <Text
              variant="numberSmall"
              color={ranks[index] === 1 ? '#F5B400' : 'rgba(255, 255, 255, 0.7)'}
              style={styles.rank}
            >
              {ranks[index]}
            </Text>
            <Avatar uri={row.avatarUri} name={row.name} isNamed size={40} color={row.color} />
            <View style={styles.name}>
              <Text variant="label" color="#FFFFFF" numberOfLines={1}>
                {row.id === selfId ? t('You') : row.name}
              </Text>
              {isFlappy && (
                <Text variant="caption" color="rgba(255, 255, 255, 0.7)">
                  {describeFlight(row.survivedMs, row.count, t)}
                </Text>
              )}
            </View>
            <Text variant="number" color="#FFFFFF">
              {valueOf(row)}
            </Text>
          </View>
        ))}
      </View>
      {saving && <SavedLine saving={saving} onRetry={onRetry} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg, padding: spacing.lg, borderRadius: 28, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  rows: { gap: spacing.xs },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 56,
    paddingHorizontal: spacing.md,
    borderRadius: 16,
  },
  own: { backgroundColor: 'rgba(255, 255, 255, 0.12)' },
  rank: { minWidth: 22 },
  name: { flex: 1 },
});
