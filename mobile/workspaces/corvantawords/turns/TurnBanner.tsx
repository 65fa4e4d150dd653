import type { WordsGameSummary } from '@corvanta/shared/src/games/words/WordGame';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { TopBanner } from '#/components/toast/TopBanner';
import { useFloatingCardStyle } from '#/components/toast/useFloatingCardStyle';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { announce } from '#/platform/accessibility/accessibility';
import { PlayerAvatar } from './PlayerAvatar';
import { describeMove, shortName } from './wordTexts';

/** Says in which game it is the person's turn. */
export function TurnBanner({ game, onOpen }: { game: WordsGameSummary; onOpen: () => void }) {
  const { t } = useLocalization();
  const cardStyle = useFloatingCardStyle();
  const others = game.players.filter(({ isYou }) => !isYou);
  const names = others.map(({ profile }) => shortName(profile)).join(', ');
  const title = t('Your turn against {names}', { names });
  useEffect(() => announce(title), [title]);
  const [first] = others;
  return (
    <TopBanner>
      <PressableScale
        accessibilityRole="button"
        accessibilityLabel={title}
        onPress={onOpen}
        style={[styles.card, cardStyle]}
      >
        {first && <PlayerAvatar player={first} profile={first.profile} size={40} />}
        <View style={styles.text}>
          <Text variant="label" numberOfLines={1}>
            {title}
          </Text>
          {game.lastMove && (
            <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
              {t(describeMove(game.lastMove, game.players, undefined))}
            </Text>
          )}
        </View>
        <Icon name="chevron-forward" size={18} color="textTertiary" />
      </PressableScale>
    </TopBanner>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
  text: { flex: 1, minWidth: 0 },
});
