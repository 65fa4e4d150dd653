/*
 * Opens a sheet below the microphone and shows in it the lines of a voice session, the receipt and
 * the level meter. useVoiceBlocks turns the session's state into blocks, and each block reports
 * when its way out is over, so that it can be removed. Two shared values drive the sheet: its
 * opacity follows the active flag, and its height follows the measured lines.
 */
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { receiptIconForKind } from '#/features/voice/dock/receiptIcons';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { UndoButton } from '../stage/UndoButton';
import { useVoiceControls, useVoiceDemo } from '../stage/useVoiceDemo';
import { useVoiceDemoLayout } from '../stage/useVoiceDemoLayout';
import type { VoiceDemoReceipt } from '../stage/VoiceDemoState';
import { LevelMeter } from './LevelMeter';
import { useVoiceBlocks } from './useVoiceBlocks';
import { VoiceBlock } from './VoiceBlock';

/** Below the words the page comes back into sight. */
const FADE = 56;

interface LyricSheetProps {
  /**
   * When this turns false the sheet fades out, so it has to stay mounted until onGone is called.
   */
  active: boolean;
  /** It has left, after the session. */
  onGone: () => void;
}

/** The page makes room below its header for what is said, and closes again over what was understood. */
export function LyricSheet({ active, onGone }: LyricSheetProps) {
  const { background } = useThemeColors();
  // Here mic.y is the middle of the seat, so half the size more is its lower edge. With a middle
  // at 90 and a size of 60, the sheet begins at 120.
  const { mic } = useVoiceDemoLayout();
  const { state } = useVoiceDemo();
  // The receipt waits until the caption is null. The level meter goes as soon as there is a
  // receipt, even while a caption still holds that back.
  const { caption, receipt, status } = state;
  // The exit effect of VoiceBlock depends on remove, so remove must keep its identity, or a render
  // would start the exit's timing again.
  const { blocks, remove } = useVoiceBlocks(state);
  const reducedMotion = useReducedMotion();
  // The height of the lines, which lie absolutely and so keep their own height while the sheet is
  // still growing. The ground and the fade below it move with this value.
  const room = useSharedValue(0);
  const shown = useSharedValue(0);
  useEffect(() => {
    // With no duration the timing still runs to its end, so onGone is called with reduced motion
    // too.
    const duration = reducedMotion ? 0 : 260;
    shown.set(
      withTiming(active ? 1 : 0, { duration }, (isWhole) => {
        'worklet';
        // Only a whole fade out counts. If the session starts again during it, the new timing
        // replaces this one, which then ends with isWhole false. The callback runs on the UI
        // thread, so the call has to be scheduled back to React's side.
        if (isWhole && !active) scheduleOnRN(onGone);
      }),
    );
  }, [active, onGone, reducedMotion, shown]);
  const sheet = useAnimatedStyle(() => ({ opacity: shown.value, height: room.value }));
  return (
    <Animated.View style={[styles.sheet, { top: mic.y + mic.size / 2 }, sheet]}>
      <View style={[styles.ground, { backgroundColor: background }]} />
      <LinearGradient colors={[background, colorWithOpacity(background, 0)]} style={styles.fade} />
      <View
        onLayout={({ nativeEvent: { layout } }) =>
          room.set(reducedMotion ? layout.height : withTiming(layout.height, { duration: 260 }))
        }
        style={styles.lines}
      >
        {blocks.map((block) => (
          <VoiceBlock key={block.key} block={block} handedOver={status === 'thinking'} onGone={remove} />
        ))}
        {receipt && caption === null && <Condensed key={receipt.id} receipt={receipt} />}
        {active && !receipt && <LevelMeter />}
      </View>
    </Animated.View>
  );
}

/** What is left of the words once they are understood. */
function Condensed({ receipt: { kind, text, undoable } }: { receipt: VoiceDemoReceipt }) {
  const { undo } = useVoiceControls();
  // The receipt waits 200 ms and then fades in for 260 ms, while the words need 420 ms to
  // condense, so the two overlap.
  const reducedMotion = useReducedMotion();
  return (
    <Animated.View
      {...(!reducedMotion && { entering: FadeIn.delay(200).duration(260) })}
      style={styles.receipt}
    >
      <Icon {...receiptIconForKind(kind)} size={20} />
      <Text variant="numberSmall" numberOfLines={1} style={styles.text}>
        {text}
      </Text>
      {undoable && <UndoButton text={text} onPress={undo} />}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  sheet: { position: 'absolute', left: 0, right: 0 },
  ground: { ...StyleSheet.absoluteFill },
  fade: { position: 'absolute', left: 0, right: 0, bottom: -FADE, height: FADE, pointerEvents: 'none' },
  lines: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    paddingHorizontal: spacing.xl,
    paddingTop: spacing.lg,
    paddingBottom: spacing.sm,
    gap: spacing.sm,
  },
  receipt: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  text: { flex: 1 },
});
