import { CHALLENGE_GAME_TITLES, type ChallengeGame } from '@corvanta/shared/src/games/pushups/challengeGames';
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { twoDigits } from '@corvanta/shared/src/utils/twoDigits';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SavedLine, type Saving } from './SavedLine';

interface SoloResultProps {
  game: ChallengeGame;
  reps: number;
  score: number;
  survivedMs: number | null;
  saving: Saving;
  onRetry: () => void;
}

/** What somebody did alone. */
export function SoloResult({ game, reps, score, survivedMs, saving, onRetry }: SoloResultProps) {
  const { t } = useLocalization();
  const isFlappy = game === 'FLAPPY_BURN';
  const value = isFlappy ? score : reps;
  const unit = isFlappy ? t(value === 1 ? 'pipe' : 'pipes') : t(value === 1 ? 'pushup' : 'pushups');
  return (
    <View style={styles.card}>
      <Text variant="h3" color="#FFFFFF">
        {t(CHALLENGE_GAME_TITLES[game])}
      </Text>
      <View style={styles.number}>
        <Text variant="numberHero" color="#FFFFFF" allowFontScaling={false} style={styles.value}>
          {value}
        </Text>
        <Text variant="h4" color="rgba(255, 255, 255, 0.75)">
          {unit}
        </Text>
      </View>
      {isFlappy && (
        <Text variant="body" color="rgba(255, 255, 255, 0.85)">
          {describeFlight(survivedMs, reps, t)}
        </Text>
      )}
      <SavedLine saving={saving} onRetry={onRetry} />
    </View>
  );
}

function toAirTime(survivedMs: number | null) {
  const seconds = Math.max(0, Math.round((survivedMs ?? 0) / 1000));
  return `${Math.floor(seconds / 60)}:${twoDigits(seconds % 60)}`;
}

export function describeFlight(survivedMs: number | null, reps: number, t: Translate) {
  const time = toAirTime(survivedMs);
  return reps === 1
    ? t('{time} in the air · 1 rep', { time })
    : t('{time} in the air · {reps} reps', { time, reps });
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: spacing.lg,
    padding: spacing.xl,
    borderRadius: 28,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  number: { alignItems: 'center' },
  value: { fontSize: 112, lineHeight: 124 },
});
