/*
 * Draws three fixed moments of a search below each other, joined by a rail of dots and lines.
 * Nothing is searched here: both what is typed and what is shown are texts from the table.
 */
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { usePageAccent } from '../../page-kit/pageAccent';
import { Panel } from '../../page-kit/Panel';

/**
 * In the order of typing. The typed text is also the key, so no two stops may share it, and the
 * last stop gets no line under its dot.
 */
const STOPS = [
  { typed: 'Nothing yet', shown: 'What you ate lately is there, each with a button that adds it.' },
  {
    typed: 'ba',
    shown: 'From the second letter on, foods appear. Those that you have eaten before come first.',
  },
  { typed: 'bananna', shown: 'A slip of the finger still finds the banana.' },
];

/** What a search shows as it is typed. */
export function SearchTimeline() {
  const { accent } = usePageAccent();
  const { border } = useThemeColors();
  return (
    <Panel>
      {STOPS.map(({ typed, shown }, index) => (
        <View key={typed} style={styles.stop}>
          <View style={styles.rail}>
            <View style={[styles.dot, { backgroundColor: accent }]} />
            {index < STOPS.length - 1 && <View style={[styles.line, { backgroundColor: border }]} />}
          </View>
          <View style={styles.texts}>
            <Text variant="label">{typed}</Text>
            <Text variant="bodySmall" color="textSecondary">
              {shown}
            </Text>
          </View>
        </View>
      ))}
    </Panel>
  );
}

/**
 * The line fills the height that the dot leaves in the rail, and its negative bottom margin
 * carries it past the end of its row, towards the next dot.
 */
const styles = StyleSheet.create({
  stop: { flexDirection: 'row', gap: spacing.md },
  rail: { width: 10, alignItems: 'center', paddingTop: 5 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  line: { flex: 1, width: 2, marginTop: 4, marginBottom: -spacing.md },
  texts: { flex: 1, gap: 2 },
});
