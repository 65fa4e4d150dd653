/*
 * Draws one entry of the ledger: an icon, a title, a value if there is one, and a button to undo
 * it. The entry's kind picks the icon and its ink, and its text is cut into title and value. While
 * the entry is being voided, all of this turns to the tertiary colour and a line grows across the
 * texts.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { receiptIconForKind } from '#/features/voice/dock/receiptIcons';
import { UndoButton } from '../stage/UndoButton';
import type { VoiceDemoReceipt } from '../stage/VoiceDemoState';
import { entryTone, splitEntry } from './ledgerRows';

interface LedgerRowProps {
  entry: VoiceDemoReceipt;
  /**
   * The first row has no line above it, and the others draw their own at the top.
   */
  first: boolean;
  /**
   * Also swaps the undo button for an empty space, so the entry can't be taken back again from its
   * row.
   */
  voiding: boolean;
  onUndo: () => void;
}

export function LedgerRow({ entry, first, voiding, onUndo }: LedgerRowProps) {
  const { borderLight, textTertiary } = useThemeColors();
  const { name, color } = receiptIconForKind(entry.kind);
  const { title, value } = splitEntry(entry.text);
  const tone = entryTone(entry.kind);
  // A logged entry such as 'water' keeps the colour of its kind, 'queued' gets the warning colour,
  // and a neutral one such as 'timer' stays secondary.
  const ink = tone === 'logged' ? color : tone === 'amber' ? 'warning' : 'textSecondary';
  return (
    <View style={[styles.row, !first && { borderTopWidth: 1, borderColor: borderLight }]}>
      <Icon name={name} size={18} color={voiding ? 'textTertiary' : ink} />
      <View style={styles.texts}>
        <Text numberOfLines={1} color={voiding ? 'textTertiary' : 'textSecondary'} style={styles.title}>
          {title}
        </Text>
        {value && (
          <Text variant="label" numberOfLines={1} color={voiding ? 'textTertiary' : 'text'}>
            {value}
          </Text>
        )}
        {voiding && <Strike color={textTertiary} />}
      </View>
      {voiding ? <View style={styles.free} /> : <UndoButton text={entry.text} onPress={onUndo} />}
    </View>
  );
}

function Strike({ color }: { color: string }) {
  const drawn = useSharedValue(0);
  // The shared value keeps its identity, so this runs once when the strike is mounted.
  useEffect(() => drawn.set(withTiming(1, { duration: 300, easing: Easing.out(Easing.cubic) })), [drawn]);
  const growing = useAnimatedStyle(() => ({ transform: [{ scaleX: drawn.value }] }));
  return <Animated.View style={[styles.strike, { backgroundColor: color }, growing]} />;
}

const styles = StyleSheet.create({
  row: { minHeight: 46, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  title: { flex: 1 },
  free: { width: 44 },
  strike: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: '50%',
    height: 1.5,
    transformOrigin: 'left',
    pointerEvents: 'none',
  },
});
