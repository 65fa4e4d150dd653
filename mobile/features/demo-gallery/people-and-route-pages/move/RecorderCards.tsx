import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { usePageAccent } from '../../page-kit/pageAccent';
import { Panel } from '../../page-kit/Panel';

interface Recorder {
  icon: IconName;
  title: string;
  body: string;
  examples?: readonly string[];
}

const RECORDERS: readonly Recorder[] = [
  {
    icon: 'navigate-outline',
    title: 'Outside',
    body: 'Press start and put the phone away. Your way, your pace and the climbs are there when you come back.',
  },
  {
    icon: 'timer-outline',
    title: 'In a room',
    body: 'A clock, and a mark for moments that are worth keeping.',
    examples: ['Flow', 'Intervals', 'A class'],
  },
  {
    icon: 'water-outline',
    title: 'In the pool',
    body: 'One press for each length, and the distance adds up.',
  },
];

/** What records a movement. */
export const RecorderCards = () =>
  RECORDERS.map((recorder) => <RecorderCard key={recorder.title} {...recorder} />);

function RecorderCard({ icon, title, body, examples }: Recorder) {
  const { ink } = usePageAccent();
  return (
    <Panel>
      <View style={styles.head}>
        <Icon name={icon} size={22} color={ink} />
        <Text variant="h4">{title}</Text>
      </View>
      <Text color="textSecondary">{body}</Text>
      {examples && (
        <View style={styles.examples}>
          {examples.map((example) => (
            <Chip key={example} label={example} />
          ))}
        </View>
      )}
    </Panel>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  examples: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
