/*
 * Draws a running session as a card above the stage's bottom edge: the words or the receipt on
 * top, and below them the voice string with the stop button in its middle. The dock takes the
 * session and the layout from the stage's contexts, whose hooks throw outside of it. Words reads
 * the same state again to choose what to say, while the wave gets its levels on the UI thread, so
 * that they draw nothing anew here. A press on stop or undo goes back to the session through its
 * controls.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeInDown, FadeOutDown } from 'react-native-reanimated';
import { useShake } from '#/components/feedback/useShake';
import { raisedShadow } from '#/components/kit/raisedShadow';
import { PressableScale } from '#/components/press/PressableScale';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { receiptIconForKind } from '#/features/voice/dock/receiptIcons';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useShownWidth } from '#/hooks/useShownWidth';
import { splitReceipt, statusWord } from '../stage/lines';
import { LiveWords } from '../stage/LiveWords';
import { UndoButton } from '../stage/UndoButton';
import { useVoiceControls, useVoiceDemo } from '../stage/useVoiceDemo';
import { useVoiceDemoLayout } from '../stage/useVoiceDemoLayout';
import { VOICE_DEMO_COPY, type VoiceDemoReceipt } from '../stage/VoiceDemoState';
import { VoiceWave } from './VoiceWave';

/**
 * The button's diameter and the height of the string's row. Half of it plus 4 is the wave's gap,
 * so each string starts 26 points from the middle, 4 points clear of the button's edge.
 */
const KNOB = 44;
/**
 * The card has this height whatever it says, because StrungDockDemo hands the same number to the
 * stage before anything is drawn.
 */
export const STRUNG_HEIGHT = 118;
/** Sideways, with the time that each way takes. */
const SHAKE = [
  [-4, 60],
  [4, 60],
  [-2, 60],
  [0, 60],
] as const;

/** What is said stands above a string, which the voice sets swinging from the button in its middle. */
export function StrungDock() {
  const { colors, themeShape, isDark } = useMobileTheme();
  const { state, stop } = useVoiceDemo();
  const { height, chromeTop } = useVoiceDemoLayout();
  const reducedMotion = useReducedMotion();
  const [width, onLayout] = useShownWidth();
  const { animatedStyle, shake } = useShake({ ways: SHAKE });
  const { active, status } = state;
  // Runs when the status changes, not with each new caption, so one failure shakes the card once.
  useEffect(() => {
    if (status === 'error') shake();
  }, [shake, status]);
  // Stands below all hooks, since their number must stay the same between renders. While the
  // height is 0, the distance from the bottom cannot be worked out.
  if (!active || height === 0) return null;
  // Two views, because the outer one enters and leaves while the inner one shakes; on one view
  // both would move the same transform. The layout counts from the top, the style from the bottom:
  // with a height of 800 and a chromeTop of 700, the card stands 100 points up, plus the small
  // gap.
  return (
    <Animated.View
      {...(!reducedMotion && { entering: FadeInDown.duration(240), exiting: FadeOutDown.duration(180) })}
      style={[styles.place, { bottom: height - chromeTop + spacing.sm }]}
    >
      <Animated.View
        style={[
          styles.dock,
          {
            backgroundColor: colors.card,
            borderColor: colors.borderLight,
            borderRadius: themeShape.radii.xl,
          },
          raisedShadow(colors.shadow, isDark),
          animatedStyle,
        ]}
      >
        <LiveWords style={styles.words}>
          <Words />
        </LiveWords>
        <View onLayout={onLayout} style={styles.string}>
          <VoiceWave width={width} gap={KNOB / 2 + 4} />
          <PressableScale
            accessibilityRole="button"
            accessibilityLabel={VOICE_DEMO_COPY.stop}
            onPress={stop}
            style={[styles.knob, { backgroundColor: colors.primaryButton }]}
          >
            <Icon name="stop" size={16} color={colors.onPrimaryButton} />
          </PressableScale>
        </View>
      </Animated.View>
    </Animated.View>
  );
}

/**
 * The first that is there wins: caption, receipt, hint, and at last the word for the status. A
 * caption therefore covers a receipt that is still on show.
 */
function Words() {
  const { caption, captionKind, hint, receipt, status } = useVoiceDemo().state;
  if (caption !== null)
    return (
      <Text
        variant={captionKind === 'user' ? 'numberSmall' : 'body'}
        align="center"
        numberOfLines={2}
        color={captionKind === 'error' ? 'error' : 'text'}
      >
        {caption}
      </Text>
    );
  // The id as key mounts each receipt afresh, so a second one with the same text fades in again.
  if (receipt) return <NumberFirst key={receipt.id} receipt={receipt} />;
  return (
    <Text align="center" color="textSecondary">
      {hint ?? statusWord(status)}
    </Text>
  );
}

/** "80 kg × 8" says whether it was heard rightly. What it belongs to, people know. */
function NumberFirst({ receipt: { kind, text, undoable } }: { receipt: VoiceDemoReceipt }) {
  const { undo } = useVoiceControls();
  const reducedMotion = useReducedMotion();
  // The value stands large and the label small below it. A value of more than 12 characters starts
  // from the smaller type, and either one still shrinks to fit its line.
  const { label, value } = splitReceipt(text);
  return (
    <Animated.View {...(!reducedMotion && { entering: FadeIn.duration(180) })} style={styles.receipt}>
      <View style={styles.grow}>
        <Text
          variant={value.length > 12 ? 'numberSmall' : 'numberLarge'}
          numberOfLines={1}
          adjustsFontSizeToFit
        >
          {value}
        </Text>
        {label && (
          <View style={styles.label}>
            <Icon {...receiptIconForKind(kind)} size={14} />
            <Text variant="caption" color="textSecondary">
              {label}
            </Text>
          </View>
        )}
      </View>
      {undoable && <UndoButton text={text} onPress={undo} />}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: spacing.md, right: spacing.md },
  dock: { height: STRUNG_HEIGHT, borderWidth: 1, paddingBottom: spacing.sm },
  words: { flex: 1, justifyContent: 'center', paddingHorizontal: spacing.lg },
  string: { height: KNOB, alignItems: 'center', justifyContent: 'center' },
  knob: {
    position: 'absolute',
    width: KNOB,
    height: KNOB,
    borderRadius: KNOB / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  receipt: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  grow: { flex: 1 },
  label: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
});
