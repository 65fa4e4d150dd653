import { CATEGORY_LIST } from '@corvanta/shared/src/activity/activities.table';
import { ICON_LIST, isRecordableActivity } from '@corvanta/shared/src/activity/catalogue';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { Panel } from '../../page-kit/Panel';
import { RevealCounter } from './RevealCounter';

const RECORDED = ICON_LIST.filter(({ id }) => isRecordableActivity(id));

const COUNTS = [
  { caption: 'to record', value: RECORDED.length },
  { caption: 'with a map', value: RECORDED.filter(({ gps }) => gps).length },
  { caption: 'families', value: CATEGORY_LIST.length },
];

/** How much there is, counted in the catalogue. */
export const Counters = () => (
  <Panel style={styles.row}>
    {COUNTS.map(({ caption, value }, index) => (
      <View key={caption} style={styles.stat}>
        <RevealCounter value={value} delay={index * 120} />
        <Text variant="bodySmall" color="textSecondary" align="center">
          {caption}
        </Text>
      </View>
    ))}
  </Panel>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  stat: { flex: 1, alignItems: 'center' },
});
