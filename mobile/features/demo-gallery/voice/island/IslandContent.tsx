/*
 * Fills the open island with the stop disc and, beside it, the words for the current state, in a
 * fixed dark theme. A receipt may carry the assistant's reply beneath it; otherwise a single text
 * is shown. What is chosen here has to fit the height that `islandSize` works out from the same
 * state.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { FixedDarkTheme } from '#/components/theme/FixedDarkTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { receiptIconForKind } from '#/features/voice/dock/receiptIcons';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { statusWord } from '../stage/lines';
import { LiveWords } from '../stage/LiveWords';
import { UndoButton } from '../stage/UndoButton';
import { useVoiceDemo } from '../stage/useVoiceDemo';
import type { VoiceDemoReceipt } from '../stage/VoiceDemoState';
import { IslandDisc } from './IslandDisc';
import { ISLAND_GROUND } from './islandGeometry';

const GOLD = '#ffc53d';

/** It is dark in light themes, too. */
const DARK = {
  card: ISLAND_GROUND,
  text: '#ffffff',
  textSecondary: '#b4b4bd',
  success: '#4ade80',
  info: '#7cc4ff',
  error: '#ff8a80',
};

/** The disc that ends the session, and one thing at a time beside it. */
export const IslandContent = () => (
  <FixedDarkTheme colors={DARK}>
    <View style={styles.row}>
      <IslandDisc />
      <LiveWords style={styles.grow}>
        <Lines />
      </LiveWords>
    </View>
  </FixedDarkTheme>
);

/**
 * Falls through from receipt to caption to hint to the status word, so there is some line for each
 * state.
 */
function Lines() {
  const { state, undo } = useVoiceDemo();
  const { caption, captionKind, hint, receipt, status } = state;
  // A receipt stays while the assistant speaks, and its words become the reply. Words of the user
  // or an error take the receipt's place even though it is still in the state. The id as key
  // mounts each receipt anew, so the reply's entrance plays for each.
  if (receipt && (caption === null || captionKind === 'assistant'))
    return <ReceiptLine key={receipt.id} receipt={receipt} reply={caption} onUndo={undo} />;
  if (caption !== null)
    return (
      <Text variant="label" numberOfLines={2} color={captionKind === 'error' ? 'error' : 'text'}>
        {caption}
      </Text>
    );
  return (
    <Text variant="label" numberOfLines={2} color="textSecondary">
      {hint ?? statusWord(status)}
    </Text>
  );
}

interface ReceiptLineProps {
  receipt: VoiceDemoReceipt;
  /**
   * Null while there is no caption; the second row is then left out, and the island keeps its
   * seat's height.
   */
  reply: string | null;
  onUndo: () => void;
}

function ReceiptLine({ receipt: { kind, text, undoable }, reply, onUndo }: ReceiptLineProps) {
  // Reduced motion keeps a fade, since nothing moves in it, but a shorter one without the delay.
  const reducedMotion = useReducedMotion();
  // The reply fades in when it first appears. Later changes to its text happen in place, because
  // the view stays mounted. Receipt and reply keep to one line each, to fit the 74 points that
  // `islandSize` gives the two.
  return (
    <View>
      <View style={styles.receipt}>
        <Icon {...receiptIconForKind(kind)} size={17} />
        <Text variant="label" numberOfLines={1} style={styles.grow}>
          {text}
        </Text>
        {undoable && <UndoButton text={text} color={GOLD} onPress={onUndo} />}
      </View>
      {reply !== null && (
        <Animated.View entering={reducedMotion ? FadeIn.duration(120) : FadeIn.delay(90).duration(220)}>
          <Text variant="caption" numberOfLines={1} color="textSecondary">
            {reply}
          </Text>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: 6,
    paddingRight: spacing.lg,
  },
  grow: { flex: 1 },
  receipt: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
