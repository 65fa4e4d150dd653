/*
 * Shows what the session has to say as one line beside the microphone, over a strip in the page's
 * colour that covers the header. The state is first reduced to a single line or none; that decides
 * both the strip and the words. The key of the line decides whether words change in place or leave
 * and settle in anew. The glow and the phone mark stand beside this and don't depend on there
 * being a line.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeOut, useAnimatedStyle, withDelay, withTiming } from 'react-native-reanimated';
import { layerTouches } from '#/components/press/layerTouches';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { drawingOf } from '#/platform/accessibility/drawingOf';
import { splitReceipt, statusWord } from '../stage/lines';
import { LiveWords } from '../stage/LiveWords';
import { UndoButton } from '../stage/UndoButton';
import { useVoiceDemo } from '../stage/useVoiceDemo';
import { useVoiceDemoLayout } from '../stage/useVoiceDemoLayout';
import type { VoiceDemoState } from '../stage/VoiceDemoState';
import { EmberGlow } from './EmberGlow';
import { backingExtent } from './lineBacking';
import { useSettleFrom } from './useSettleFrom';

/**
 * As long as the words take to fade out, so the header doesn't show through behind them.
 */
const BACKING_DELAY = 160;
const STRIP = 44;

/** One quiet line in the header's own row. While there is nothing to say, the header is itself. */
export function EmberLine() {
  const layout = useVoiceDemoLayout();
  const { background, surface } = useThemeColors();
  // The strip hides the header by matching the page under it, and the food scene lies on another
  // colour than the rest.
  const ground = layout.scene === 'food' ? surface : background;
  const { state, undo } = useVoiceDemo();
  const line = lineOf(state);
  const { left, width } = backingExtent(layout);
  // A height of 0 means that the stage isn't measured yet. This return has to stay below the
  // hooks, whose order must be the same in each render.
  if (layout.height === 0) return null;
  // With the room on the right, words align left and start 10 points nearer the microphone; on the
  // left both are mirrored.
  const { side, centerY } = layout.seat;
  const place = { left, width, top: centerY - STRIP / 2 };
  const { receipt } = state;
  return (
    <>
      <LineBacking place={place} visible={line !== null} color={ground} />
      <EmberGlow />
      <LiveWords style={[StyleSheet.absoluteFill, layerTouches.contentOnly]}>
        {line && (
          <Settled
            key={line.key}
            from={side === 'right' ? -10 : 10}
            place={[styles.linePlace, place]}
            style={styles.line}
          >
            <Text
              variant={line.isOwn ? 'label' : 'body'}
              numberOfLines={2}
              align={side === 'right' ? 'left' : 'right'}
              color={line.color}
              style={styles.fill}
            >
              {line.text}
            </Text>
            {line.isReceipt && receipt?.undoable && <UndoButton text={receipt.text} onPress={undo} />}
          </Settled>
        )}
      </LiveWords>
      {state.active && <OnPhoneMark backing={ground} />}
    </>
  );
}

/**
 * One line as it is drawn. `isOwn` picks the heavier text variant, and `isReceipt` lets the undo
 * button appear if the receipt can be undone.
 */
interface Line {
  key: string;
  text: string;
  color: string;
  isOwn?: boolean;
  isReceipt?: boolean;
}

/**
 * The first match wins: caption, receipt, hint, then the word for connecting. A caption's key is
 * its kind, so a sentence that grows while somebody speaks stays mounted, and a change from the
 * user's words to an error settles in as a new line.
 */
function lineOf({ active, status, caption, captionKind, hint, receipt }: VoiceDemoState): Line | null {
  if (!active) return null;
  if (caption !== null)
    return {
      key: captionKind,
      text: caption,
      color: captionKind === 'error' ? 'error' : 'text',
      isOwn: captionKind === 'user',
    };
  if (receipt) {
    // What the number belongs to stands on the page. An undo would say nothing without its name.
    const text = receipt.kind === 'undo' ? receipt.text : splitReceipt(receipt.text).value;
    // The id in the key makes two receipts in a row settle in separately, even when their words
    // are equal.
    return { key: `receipt-${receipt.id}`, text, color: 'text', isOwn: true, isReceipt: true };
  }
  if (hint) return { key: 'hint', text: hint, color: 'textSecondary' };
  // In the other statuses there is no line, so the header comes back while the glow still shows
  // the status.
  return status === 'connecting' ? { key: status, text: statusWord(status), color: 'textSecondary' } : null;
}

interface LineBackingProps {
  place: { left: number; width: number; top: number };
  visible: boolean;
  color: string;
}

/** Hides what the header has where the line stands. */
function LineBacking({ place, visible, color }: LineBackingProps) {
  // The strip appears within 140 ms, ahead of most of the words' own entrance, but waits before it
  // leaves. With reduced motion it switches at once.
  const reducedMotion = useReducedMotion();
  const shown = useAnimatedStyle(() => {
    if (reducedMotion) return { opacity: visible ? 1 : 0 };
    return {
      opacity: visible
        ? withTiming(1, { duration: 140 })
        : withDelay(BACKING_DELAY, withTiming(0, { duration: 320 })),
    };
  }, [reducedMotion, visible]);
  return <Animated.View style={[styles.backing, place, { backgroundColor: color }, shown]} />;
}

/** The watch and other devices can listen, too: this one does. */
function OnPhoneMark({ backing }: { backing: string }) {
  const { mic } = useVoiceDemoLayout();
  // For a microphone of 56 points this is 28 - 4 - 9 = 15. The mark then reaches from 15 to 33
  // points right of and below the centre, 5 past the microphone's box.
  const edge = mic.size / 2 - 4 - MARK / 2;
  return (
    <Settled
      from={0}
      place={[styles.markPlace, { left: mic.x + edge, top: mic.y + edge }]}
      style={[styles.mark, { backgroundColor: backing }]}
    >
      <View {...drawingOf('Listening on this phone')}>
        <Icon name="phone-portrait" size={11} />
      </View>
    </Settled>
  );
}

interface SettledProps {
  /** How far sideways it begins. */
  from: number;
  /**
   * Goes to the outer view, which holds the position and fades out.
   */
  place: object;
  /**
   * Goes to the inner view, which arranges the children and settles in.
   */
  style: object;
  children: ReactNode;
}

/** Its way out has a view of its own, since both motions change the opacity. */
function Settled({ from, place, style, children }: SettledProps) {
  const reducedMotion = useReducedMotion();
  // The offset counts at mount, so a new `key` is what plays the entrance again.
  const settling = useSettleFrom(from);
  return (
    <Animated.View {...(!reducedMotion && { exiting: FadeOut.duration(160) })} style={place}>
      <Animated.View style={[styles.fill, style, settling]}>{children}</Animated.View>
    </Animated.View>
  );
}

const MARK = 18;

const styles = StyleSheet.create({
  backing: { position: 'absolute', height: STRIP, pointerEvents: 'none' },
  fill: { flex: 1 },
  linePlace: { position: 'absolute', height: STRIP },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: spacing.sm,
    gap: spacing.sm,
  },
  markPlace: { position: 'absolute', width: MARK, height: MARK, pointerEvents: 'none' },
  mark: { borderRadius: MARK / 2, alignItems: 'center', justifyContent: 'center' },
});
