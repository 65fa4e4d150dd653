/*
 * Shows a game before it starts: a status line, a row per player, a dashed row per free seat, and
 * the actions open to this person. The game record alone decides which actions appear, and each
 * press goes to a callback of the parent. Nothing is kept here, so the card changes when a new
 * record or isBusy comes in.
 */
import type { WordsGame } from '@corvanta/shared/src/games/words/WordGame';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FlatCard } from '../turns/FlatCard';
import { PlayerAvatar } from '../turns/PlayerAvatar';
import { PlayerPress } from '../turns/PlayerPress';
import { statusLine } from '../turns/wordTexts';

interface WaitingRoomCardProps {
  game: WordsGame;
  /**
   * Puts the join and start buttons in their loading state and disables leaving. Sharing stays
   * possible.
   */
  isBusy: boolean;
  onJoin: () => void;
  /**
   * Offered only to a host with at least one other player. Anybody else who can't join reads that
   * the game begins once all seats are taken.
   */
  onStart: () => void;
  onLeave: () => void;
  onShare: () => void;
}

/** A game that hasn't begun: who is there, and what it waits for. */
export function WaitingRoomCard({ game, isBusy, onJoin, onStart, onLeave, onShare }: WaitingRoomCardProps) {
  const { t } = useLocalization();
  const { players, maxPlayers, canJoin, isHost } = game;
  // With 4 seats and 2 players, two dashed rows follow the players. The count never goes below
  // zero.
  const free = Math.max(0, maxPlayers - players.length);
  // The status line gets 0 where GameRow passes the current time, as this card runs no clock.
  return (
    <FlatCard padding={16} gap={14}>
      <Text variant="h4">{t(statusLine(game, 0))}</Text>
      {players.map((player) => (
        <PlayerPress key={player.seat} profile={player.profile} isYou={player.isYou} style={styles.row}>
          <PlayerAvatar player={player} profile={player.profile} size={40} />
          <Text variant="bodyLarge">{player.isYou ? t('You') : player.profile.displayName}</Text>
        </PlayerPress>
      ))}
      {Array.from({ length: free }, (_seat, place) => (
        <View key={`free ${place}`} style={[styles.row, styles.free]}>
          <View style={styles.seat} />
          <Text color="textSecondary">{t('Free seat')}</Text>
        </View>
      ))}
      {canJoin ? (
        <Button size="lg" title={t('Join the game')} loading={isBusy} onPress={onJoin} />
      ) : (
        <>
          {isHost && players.length > 1 ? (
            <Button size="lg" title={t('Begin now')} loading={isBusy} onPress={onStart} />
          ) : (
            <Text color="textSecondary">{t('It begins as soon as all seats are taken.')}</Text>
          )}
          <View style={styles.row}>
            <Button flex={1} variant="secondary" icon="share-outline" title={t('Share')} onPress={onShare} />
            <Button flex={1} variant="secondary" title={t('Leave')} disabled={isBusy} onPress={onLeave} />
          </View>
        </>
      )}
    </FlatCard>
  );
}

/**
 * The empty seat measures 40 like the avatars above it, so the texts of both kinds of row line up.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  free: { opacity: 0.7 },
  seat: {
    width: 40,
    height: 40,
    borderRadius: 20,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: '#888888',
  },
});
