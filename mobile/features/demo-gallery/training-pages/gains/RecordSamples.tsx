/*
 * Shows sample records in a panel, each with the exercise's picture, the new best beside the old
 * one, and a badge. The samples are fixed and don't come from the user's log.
 */
import { StyleSheet, View } from 'react-native';
import { RecordBadge } from '#/components/pill/RecordBadge';
import { ExerciseThumbnail } from '#/components/thumbnails/ExerciseThumbnail';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { exercisePicture } from '../../kit/pictures';
import { Panel } from '../../page-kit/Panel';

/**
 * The code finds the picture and is the row's key. Before and now are finished texts, unit
 * included, because a push-up counts repetitions alone: its line reads "21, before 18".
 */
const RECORDS = [
  { code: 'BARBELL.SQUAT', name: 'Barbell Squat', before: '77.5 kg × 5', now: '80 kg × 5' },
  { code: 'PUSH-UP', name: 'Push-Up', before: '18', now: '21' },
];

/** Two records, with what they were before. */
export const RecordSamples = () => (
  <Panel>
    {RECORDS.map(({ code, name, before, now }) => (
      <View key={code} style={styles.record}>
        <ExerciseThumbnail uri={exercisePicture(code)} size={48} />
        <View style={styles.texts}>
          <Text variant="label">{name}</Text>
          <Text variant="bodySmall" color="textSecondary">
            {`${now}, before ${before}`}
          </Text>
        </View>
        <RecordBadge style={styles.badge} />
      </View>
    ))}
  </Panel>
);

const styles = StyleSheet.create({
  record: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
  badge: { alignSelf: 'center' },
});
