/*
 * Draws one game of the list as a pressable card with the opponents' faces, their names, the
 * status and, while the game is active, the last move. All of it is derived from the summary on
 * each render, and the wording comes from the helpers in wordTexts. The accent colour on border
 * and status marks the games where it is this person's turn.
 */
import type { WordsGameSummary } from '@corvanta/shared/src/games/words/WordGame';
import { StyleSheet, View } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PlayerAvatar } from '../turns/PlayerAvatar';
import { describeMove, shortName, statusLine } from '../turns/wordTexts';

interface GameRowProps {
  game: WordsGameSummary;
  /**
   * The current time, passed in by the list so that all rows count from the same moment. It only
   * feeds the status line.
   */
  now: number;
  accent: string;
  onPress: () => void;
}

/** One game in the list: against whom, how it stands, and what was played last. */
export function GameRow({ game, now, accent, onPress }: GameRowProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const { players, isYourTurn, lastMove, status } = game;
  // In a game the person hasn't joined, nobody has isYou set, so this holds all players.
  const others = players.filter(({ isYou }) => !isYou);
  // Stays undefined when the person has no seat; the fallback also turns a null id into undefined
  // before describeMove gets it.
  const you = players.find(({ isYou }) => isYou)?.profile.userId ?? undefined;
  // Without opponents this is an empty string, which makes the title fall back to "Nobody yet"
  // while an hourglass stands in for the faces.
  const names = others.map(({ profile }) => shortName(profile)).join(', ');
  return (
    <PressableScale
      accessibilityRole="button"
      haptic="selection"
      onPress={onPress}
      style={[
        styles.row,
        {
          backgroundColor: colors.card,
          borderColor: isYourTurn ? accent : colors.border,
          borderRadius: themeShape.radii.lg,
        },
      ]}
    >
      <View style={styles.faces}>
        {others.slice(0, 3).map((player, place) => (
          <View key={player.seat} style={place > 0 && styles.next}>
            <PlayerAvatar player={player} profile={player.profile} size={others.length > 1 ? 32 : 44} />
          </View>
        ))}
        {others.length === 0 && <Icon name="hourglass-outline" size={28} color="textSecondary" />}
      </View>
      <View style={styles.text}>
        <Text variant="label" numberOfLines={1}>
          {names || t('Nobody yet')}
        </Text>
        <Text variant="bodySmall" color={isYourTurn ? accent : 'textSecondary'} numberOfLines={1}>
          {t(statusLine(game, now))}
        </Text>
        {lastMove && status === 'ACTIVE' && (
          <Text variant="caption" color="textSecondary" numberOfLines={1}>
            {t(describeMove(lastMove, players, you))}
          </Text>
        )}
      </View>
      <Icon name="chevron-forward" size={18} color="textTertiary" />
    </PressableScale>
  );
}

/**
 * One face is 44 wide, which is also the minimum for the faces column, so the text starts at the
 * same place beside a single face or the hourglass. Several faces shrink to 32 and overlap by 10:
 * two take 54, and three, the most shown, take 76.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 76,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    borderWidth: 1,
  },
  faces: { minWidth: 44, flexDirection: 'row', justifyContent: 'center' },
  next: { marginLeft: -10 },
  text: { flex: 1, minWidth: 0, gap: 2 },
});
