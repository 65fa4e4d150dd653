import type { WordsGameSummary } from '@corvanta/shared/src/games/words/WordGame';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PlayerAvatar } from './PlayerAvatar';
import { shortName } from './wordTexts';

/** Who plays, with their scores. Whoever is to move stands out. */
export function PlayerStrip({ game, accent }: { game: WordsGameSummary; accent: string }) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  // Beside two others there is no room for a name next to the face.
  const isTight = game.players.length > 2;
  return (
    <View style={styles.strip}>
      {game.players.map((player) => {
        const { seat, isYou, score, profile, hasResigned } = player;
        const isCurrent = game.status === 'ACTIVE' && seat === game.currentSeat;
        return (
          <View
            key={seat}
            accessibilityState={{ selected: isCurrent }}
            style={[
              styles.player,
              { backgroundColor: surface, borderColor: isCurrent ? accent : surface },
              hasResigned && styles.gone,
            ]}
          >
            {!isTight && <PlayerAvatar player={player} profile={profile} size={28} />}
            <View style={styles.text}>
              <Text variant="caption" color="textSecondary" numberOfLines={1}>
                {isYou ? t('You') : shortName(profile)}
              </Text>
              <View style={styles.score}>
                {isTight && <PlayerAvatar player={player} profile={profile} size={18} />}
                <Text variant="numberSmall">{score}</Text>
              </View>
            </View>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flex: 1, flexDirection: 'row', gap: spacing.xs },
  player: {
    flex: 1,
    minWidth: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    padding: 6,
    borderRadius: 12,
    borderWidth: 2,
  },
  text: { flex: 1, minWidth: 0 },
  score: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  gone: { opacity: 0.45 },
});
