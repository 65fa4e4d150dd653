import { StyleSheet, View } from 'react-native';
import { ActivityIcon } from '#/components/activity-icon/ActivityIcon';

/** Activities by their ids, as they stand everywhere in the app. */
export const GlyphRow = ({ names, size = 30 }: { names: readonly string[]; size?: number }) => (
  <View style={styles.row}>
    {names.map((name) => (
      <ActivityIcon key={name} name={name} size={size} />
    ))}
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
