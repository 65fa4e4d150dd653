import type { WordsGameSummary } from '@corvanta/shared/src/words/WordGame';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInUp, FadeOutUp, ReduceMotion } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { raisedShadow } from '#/components/kit/raisedShadow';
import { PressableScale } from '#/components/press/PressableScale';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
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
  const { top } = useSafeAreaInsets();
  const { colors, themeShape, isDark } = useMobileTheme();
  const others = game.players.filter(({ isYou }) => !isYou);
  const names = others.map(({ profile }) => shortName(profile)).join(', ');
  const title = t('Your turn against {names}', { names });
  useEffect(() => announce(title), [title]);
  const [first] = others;
  return (
    <View style={[styles.host, { top: top + spacing.sm }]}>
      <Animated.View
        entering={FadeInUp.duration(220).reduceMotion(ReduceMotion.System)}
        exiting={FadeOutUp.duration(160).reduceMotion(ReduceMotion.System)}
        style={styles.width}
      >
        <PressableScale
          accessibilityRole="button"
          accessibilityLabel={title}
          onPress={onOpen}
          style={[
            styles.card,
            {
              backgroundColor: colors.card,
              borderColor: colors.borderLight,
              borderRadius: themeShape.radii.lg,
            },
            raisedShadow(colors.shadow, isDark),
          ]}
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
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  host: {
    position: 'absolute',
    left: 0,
    right: 0,
    alignItems: 'center',
    paddingHorizontal: spacing.lg,
    pointerEvents: 'box-none',
    zIndex: 1,
  },
  width: { width: '100%', maxWidth: 440 },
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md, borderWidth: 1 },
  text: { flex: 1, minWidth: 0 },
});
