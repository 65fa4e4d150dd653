import { StyleSheet, View } from 'react-native';
import { ActivityIcon } from '#/components/activity-icon/ActivityIcon';

const ACTIVITIES = ['basketball', 'dance', 'swimming', 'yoga'];
const GLYPH = 36;
const GAP = 6;

/** Stands for everything that can be tracked beside workouts. */
export const TrackActivitiesInsert = () => (
  <View aria-hidden style={styles.tile}>
    {ACTIVITIES.map((name) => (
      <ActivityIcon key={name} name={name} size={GLYPH} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  tile: { width: 2 * GLYPH + GAP, flexDirection: 'row', flexWrap: 'wrap', gap: GAP, pointerEvents: 'none' },
});
