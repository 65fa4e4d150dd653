import type { WordsGame, WordsPlayer } from '@corvanta/shared/src/games/words/WordGame';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FlatCard } from '../turns/FlatCard';
import { PlayerAvatar } from '../turns/PlayerAvatar';
import { PlayerPress } from '../turns/PlayerPress';
import { shortName } from '../turns/wordTexts';

/** How a game has ended: the highest score first, and one's own row marked. */
export function GameOverCard({
  game,
  accent,
  onNewGame,
}: {
  game: WordsGame;
  accent: string;
  onNewGame: () => void;
}) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const you = game.players.find(({ isYou }) => isYou);
  const winners = game.players.filter(({ seat }) => game.winnerSeats.includes(seat));
  const hasWon = you !== undefined && winners.includes(you);
  const [winner] = winners;
  const best = game.moves
    .flatMap(({ words, seat }) => words.map((word) => ({ ...word, seat })))
    .toSorted((one, other) => other.score - one.score)[0];
  return (
    <FlatCard padding={16} gap={14}>
      <Text variant="h3" align="center">
        {hasWon
          ? winners.length > 1
            ? t('A draw!')
            : t('You won!')
          : winner
            ? t('{name} won', { name: shortName(winner.profile) })
            : t('The game is over')}
      </Text>
      {game.players
        .toSorted((one, other) => other.score - one.score)
        .map((player) => {
          const leftOver = leftOverOf(player, game);
          return (
            <PlayerPress
              key={player.seat}
              profile={player.profile}
              isYou={player.isYou}
              style={[styles.row, player.isYou && { backgroundColor: surface, borderColor: accent }]}
            >
              <PlayerAvatar player={player} profile={player.profile} size={36} />
              <View style={styles.name}>
                <Text variant="label" numberOfLines={1}>
                  {player.isYou ? t('You') : player.profile.displayName}
                </Text>
                {leftOver !== 0 && (
                  <Text variant="caption" color="textSecondary">
                    {t('Letters left over: {points}', {
                      points: leftOver > 0 ? `+${leftOver}` : `−${-leftOver}`,
                    })}
                  </Text>
                )}
              </View>
              {winners.includes(player) && <Icon name="trophy" color="#F5B400" size={18} />}
              {player.hasResigned && <Text color="textSecondary">{t('resigned')}</Text>}
              <Text variant="number">{player.score}</Text>
            </PlayerPress>
          );
        })}
      {best && (
        <Text color="textSecondary" align="center">
          {t('Best word: {word}, {score} points', { word: best.word, score: best.score })}
        </Text>
      )}
      <Button size="lg" title={t('New game')} onPress={onNewGame} />
    </FlatCard>
  );
}

/** What the end has taken from somebody for the letters on their rack, or given to whoever had none. */
const leftOverOf = ({ seat, score }: WordsPlayer, { moves }: WordsGame) =>
  score - moves.reduce((sum, move) => (move.seat === seat ? sum + move.score : sum), 0);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.sm,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: 'transparent',
  },
  name: { flex: 1, minWidth: 0 },
});
