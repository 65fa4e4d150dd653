/*
 * Lays out a call script as a readable dialogue, one block per turn: the person's line, then
 * Ziv's. The texts of a turn's logs stand above Ziv's reply, matching the played call, where
 * receipts come before the answer. Turns are keyed by the spoken line and logs by their text, so
 * no two turns of a script may say the same, nor two logs of one turn.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import type { CallScript } from './CallScript';

/** What will be said, and what Ziv will note. */
export const ScriptPreview = ({ script }: { script: CallScript }) => (
  <View style={styles.turns}>
    {script.turns.map(({ you, ziv, logs = [] }) => (
      <View key={you} style={styles.turn}>
        <View style={styles.row}>
          <Text variant="label" color="textSecondary" style={styles.who}>
            You
          </Text>
          <Text style={styles.said}>{you}</Text>
        </View>
        <View style={styles.row}>
          <Text variant="label" color="textSecondary" style={styles.who}>
            Ziv
          </Text>
          <View style={styles.said}>
            {logs.map(({ text }) => (
              <View key={text} style={styles.log}>
                <Icon name="checkmark-circle" size={16} color="success" />
                <Text color="textSecondary" style={styles.said}>
                  {text}
                </Text>
              </View>
            ))}
            <Text>{ziv}</Text>
          </View>
        </View>
      </View>
    ))}
  </View>
);

/**
 * The fixed width of who lines up both speakers' words in one column.
 */
const styles = StyleSheet.create({
  turns: { gap: spacing.xl },
  turn: { gap: spacing.sm },
  row: { flexDirection: 'row', gap: spacing.md },
  who: { width: 32 },
  said: { flex: 1 },
  log: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, paddingBottom: spacing.xs },
});
