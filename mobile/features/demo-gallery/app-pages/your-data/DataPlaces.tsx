/*
 * Explains the colours of the hero's lines, then lists which kinds of data are kept where. The
 * legend and the fields are small components of this module, and the fields come from a fixed
 * list.
 */
import { StyleSheet, View } from 'react-native';
import { Separator } from '#/components/rows/Separator';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { usePageAccent } from '../../page-kit/pageAccent';
import { Panel } from '../../page-kit/Panel';

/**
 * The label is also the React key, so it has to be unique. The rows are plain text, and nothing
 * here ties them to what the app really stores.
 */
const FIELDS = [
  {
    label: 'Workouts, food, runs, goals, weight',
    body: 'On your device, and on the server for your other devices',
  },
  { label: 'Photos, posts and messages', body: 'On the server, for those whom you let see them' },
  { label: 'Your sign-in, and the name of a medicine', body: 'Only on your device' },
];

/** What the lines above stand for. */
export function DataPlaces() {
  // The first legend colour follows the page's accent, while the second is a fixed grey.
  const { ink } = usePageAccent();
  return (
    <Panel>
      <View style={styles.legend}>
        <LegendKey color={ink} label="Also on the server" />
        <LegendKey color="#8b94a7" label="Stays on your device" />
      </View>
      <Separator />
      {FIELDS.map((field) => (
        <PermField key={field.label} {...field} />
      ))}
    </Panel>
  );
}

/**
 * This constant and the next are declared after the component that uses them. That works because
 * they are looked up when it renders, by which time the whole module has run.
 */
const LegendKey = ({ color, label }: { color: string; label: string }) => (
  <View style={styles.key}>
    <View style={[styles.line, { backgroundColor: color }]} />
    <Text variant="caption" color="textTertiary">
      {label}
    </Text>
  </View>
);

const PermField = ({ label, body }: { label: string; body: string }) => (
  <View>
    <Text variant="caption" color="textTertiary">
      {label}
    </Text>
    <Text variant="bodyLarge">{body}</Text>
  </View>
);

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.lg, rowGap: spacing.xs },
  key: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  line: { width: 16, height: 2 },
});
