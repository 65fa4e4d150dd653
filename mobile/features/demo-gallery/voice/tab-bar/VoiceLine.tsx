/*
 * Shows one thing at a time in a folded bar: a receipt with its undo button, or a line of text,
 * with the level trace below where the zone has one. lineZone picks the zone from the state, and
 * the zone then decides the text, its type, its colour and where it is cut. A change of zone swaps
 * the content with a fade, while new words within a zone replace the old in place.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { receiptIconForKind } from '#/features/voice/dock/receiptIcons';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { splitReceipt, statusWord } from '../stage/lines';
import { LiveWords } from '../stage/LiveWords';
import { UndoButton } from '../stage/UndoButton';
import { useVoiceDemo } from '../stage/useVoiceDemo';
import type { VoiceDemoReceipt } from '../stage/VoiceDemoState';
import { LevelTrace } from './LevelTrace';
import { lineZone, zoneHasTrace } from './lineZone';

/**
 * The wait before the new content comes in as well, so that the old has faded first: 110 ms out,
 * then 220 ms in, 330 ms in all.
 */
const OUT_MS = 110;
const IN_MS = 220;

/** What the bar carries. One thing goes before the next one comes. */
export function VoiceLine() {
  const { state, undo } = useVoiceDemo();
  const reducedMotion = useReducedMotion();
  const zone = lineZone(state);
  const { caption, captionKind, hint, receipt, status } = state;
  // With less motion this is false, and spreading false adds no props, so the content changes at
  // once.
  const swap = !reducedMotion && {
    entering: FadeIn.delay(OUT_MS).duration(IN_MS),
    exiting: FadeOut.duration(OUT_MS),
  };
  // The zones user and caption show the same text and differ in type and in the number of lines. A
  // receipt has no entry here; its zone falls back to the status, which also serves if the receipt
  // is null.
  const said = { user: caption, caption, hint, status: statusWord(status) };
  // The key decides what counts as new. A receipt goes by its id, so that one receipt after
  // another fades too, though the zone stays the same.
  return (
    <View style={styles.line}>
      <LiveWords style={styles.words}>
        <Animated.View key={zone === 'receipt' ? receipt?.id : zone} {...swap} style={styles.shown}>
          {zone === 'receipt' && receipt ? (
            <Receipt receipt={receipt} onUndo={undo} />
          ) : (
            <Text
              variant={zone === 'user' ? 'label' : 'bodySmall'}
              numberOfLines={zone === 'caption' ? 2 : 1}
              // Of a long sentence, its end is new.
              ellipsizeMode={zone === 'user' ? 'head' : 'tail'}
              color={
                captionKind === 'error' && zone === 'caption'
                  ? 'error'
                  : zone === 'status'
                    ? 'textSecondary'
                    : 'text'
              }
            >
              {said[zone === 'receipt' ? 'status' : zone]}
            </Text>
          )}
        </Animated.View>
      </LiveWords>
      {zoneHasTrace(zone) && <LevelTrace />}
    </View>
  );
}

function Receipt({ receipt, onUndo }: { receipt: VoiceDemoReceipt; onUndo: () => void }) {
  // The label is left out when it is empty, and the value then stands alone beside the icon.
  const { label, value } = splitReceipt(receipt.text);
  return (
    <View style={styles.receipt}>
      <Icon {...receiptGlyph(receipt.kind, 'text')} size={20} />
      <View style={styles.texts}>
        {label && (
          <Text variant="caption" color="textSecondary" numberOfLines={1}>
            {label}
          </Text>
        )}
        <Text variant="label" numberOfLines={1}>
          {value}
        </Text>
      </View>
      {receipt.undoable && <UndoButton text={receipt.text} onPress={onUndo} />}
    </View>
  );
}

/** Kinds in the colour of mere edits take another one. */
function receiptGlyph(kind: VoiceDemoReceipt['kind'], plain: string) {
  // Compares with the colour that edits have at present instead of naming it, so the rule holds
  // when the icon table changes. Receipt passes 'text' as the other colour.
  const { name, color } = receiptIconForKind(kind);
  return { name, color: color === receiptIconForKind('edit').color ? plain : color };
}

const styles = StyleSheet.create({
  line: { flex: 1, justifyContent: 'center', gap: 2 },
  words: { justifyContent: 'center' },
  shown: { justifyContent: 'center' },
  receipt: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  texts: { flex: 1 },
});
