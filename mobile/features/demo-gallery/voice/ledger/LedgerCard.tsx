/*
 * Shows the session as a card with a live line, a count and a stop button on top, and the logged
 * entries below. The ledger hook supplies the rows, the notice for the live line and the way to
 * take an entry back, while the count and the stop come straight from the stage. The part with the
 * rows opens once there is an entry.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInDown, FadeInUp, FadeOut, LinearTransition } from 'react-native-reanimated';
import { raisedShadow } from '#/components/kit/raisedShadow';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useVoiceDemo } from '../stage/useVoiceDemo';
import { VOICE_DEMO_COPY } from '../stage/VoiceDemoState';
import { LedgerRow } from './LedgerRow';
import { LiveLine } from './LiveLine';
import { SpringHeight } from './SpringHeight';
import { useLedger } from './useLedger';

/** The session as a slip of paper that grows: what is happening now, and below it the newest entries. */
export function LedgerCard({ bottom }: { bottom: number }) {
  const { colors, themeShape, isDark } = useMobileTheme();
  // Leaves out the entrances, exits and layout moves below, and is passed on to `SpringHeight`.
  const reducedMotion = useReducedMotion();
  const { state, stop } = useVoiceDemo();
  // Each row asks `isVoided` about its own entry and hands that entry to `takeBack`, so an undo
  // isn't tied to the latest receipt.
  const { rows, notice, isVoided, takeBack } = useLedger();
  // The entry of the current receipt comes in from above, as if it dropped out of the live line,
  // and the others rise from below. Keys are entry ids, not positions: the rows that stay keep
  // their views and slide to their new places when one is added or removed.
  return (
    <Animated.View
      {...(!reducedMotion && { entering: FadeInDown.duration(220) })}
      style={[
        styles.card,
        {
          bottom,
          backgroundColor: colors.card,
          borderColor: colors.border,
          borderRadius: themeShape.radii.lg,
        },
        raisedShadow(colors.shadow, isDark),
      ]}
    >
      <View style={styles.head}>
        <View style={styles.grow}>
          <LiveLine notice={notice} />
        </View>
        <Text variant="labelSmall" color="textSecondary">
          {state.logged} logged
        </Text>
        <IconHitboxButton
          accessibilityLabel={VOICE_DEMO_COPY.stop}
          hitSlop={4}
          onPress={stop}
          style={styles.stop}
        >
          <Icon name="close" size={20} />
        </IconHitboxButton>
      </View>
      <SpringHeight open={rows.length > 0} reducedMotion={reducedMotion}>
        <View style={[styles.rows, { borderColor: colors.border }]}>
          {rows.map((entry, index) => (
            <Animated.View
              key={entry.id}
              {...(!reducedMotion && {
                entering: (entry.id === state.receipt?.id ? FadeInUp : FadeInDown).duration(240),
                exiting: FadeOut.duration(160),
                layout: LinearTransition.duration(220),
              })}
            >
              <LedgerRow
                entry={entry}
                first={index === 0}
                voiding={isVoided(entry)}
                onUndo={() => takeBack(entry)}
              />
            </Animated.View>
          ))}
        </View>
      </SpringHeight>
    </Animated.View>
  );
}

/**
 * The head's negative margin cancels part of the card's side padding. The stop button is 44 points
 * wide around an icon of 20, so without it the cross would stand visibly further in than the rows'
 * right edge.
 */
const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    left: spacing.md,
    right: spacing.md,
    borderWidth: 1,
    paddingHorizontal: spacing.lg,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, marginRight: -spacing.md },
  grow: { flex: 1 },
  stop: { width: 44, height: 44 },
  rows: { borderTopWidth: 1 },
});
