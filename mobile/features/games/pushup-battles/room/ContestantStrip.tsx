import type { ChallengeGame } from '@corvanta/shared/src/games/pushups/challengeGames';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { ChallengeParticipantState, ChallengeRoomState } from './ChallengeRoom';
import { sortByCount, sortByFlight, sortFlappyLive } from './standings';

interface ContestantStripProps {
  rows: readonly ChallengeParticipantState[];
  state: ChallengeRoomState;
  game: ChallengeGame;
  selfId: string;
  leaderId: string | null;
  /** Who begins the round: where the creator has gone, somebody else. The public room has none. */
  hostId: string | null;
}

/** Everybody in the room, with what they have: the best first. */
export function ContestantStrip({ rows, state, game, selfId, leaderId, hostId }: ContestantStripProps) {
  const isFlappy = game === 'FLAPPY_BURN';
  const sorted = !isFlappy
    ? sortByCount(rows)
    : state === 'live'
      ? sortFlappyLive(rows, selfId)
      : sortByFlight(rows);
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.content}
    >
      {sorted.map((row) => (
        <ContestantChip
          key={row.id}
          row={row.id === hostId ? { ...row, isCreator: true } : row}
          value={isFlappy ? row.score : row.count}
          phase={state}
          out={isFlappy && state !== 'lobby' && (row.phase === 'done' || !row.connected)}
          isSelf={row.id === selfId}
          isLeader={row.id === leaderId}
        />
      ))}
    </ScrollView>
  );
}

interface ContestantChipProps {
  row: ChallengeParticipantState;
  value: number;
  phase: ChallengeRoomState;
  out: boolean;
  isSelf: boolean;
  isLeader: boolean;
}

function ContestantChip({ row, value, phase, out, isSelf, isLeader }: ContestantChipProps) {
  const { t } = useLocalization();
  const { name, color, avatarUri, connected } = row;
  const isGone = out || (!connected && row.phase !== 'declined');
  return (
    <View style={[styles.chip, isLeader && { borderColor: color }, isGone && styles.gone]}>
      <Avatar uri={avatarUri} name={name} isNamed size={32} color={color} />
      <View style={styles.texts}>
        <Text variant="labelSmall" color="#FFFFFF" numberOfLines={1}>
          {isSelf ? t('You') : name}
        </Text>
        {phase === 'lobby' ? (
          <Text variant="caption" color="rgba(255, 255, 255, 0.72)" numberOfLines={1}>
            {t(statusOf(row))}
          </Text>
        ) : (
          <Text variant="numberSmall" color={isLeader ? color : '#FFFFFF'}>
            {value}
          </Text>
        )}
      </View>
    </View>
  );
}

function statusOf({ phase, isCreator, ready }: ChallengeParticipantState): Phrase {
  if (phase === 'declined') return phrase('Declined');
  if (isCreator) return phrase('Host', 'of a battle');
  return ready ? phrase('Ready') : phrase('Not ready');
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  content: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingVertical: spacing.xs },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minWidth: 104,
    maxWidth: 180,
    padding: spacing.sm,
    paddingRight: spacing.md,
    borderRadius: 18,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  gone: { opacity: 0.45 },
  texts: { flexShrink: 1 },
});
