import { StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { pageColumn, spacing } from '#/components/type/tokens';

const ROWS = [0, 1, 2, 3, 4, 5, 6];

/** Dishes that are on their way. */
export const MenuSkeleton = () => (
  <View style={styles.list}>
    {ROWS.map((row) => (
      <View key={row} style={styles.row}>
        <Bone width={44} height={44} borderRadius={22} delay={row * 60} />
        <View style={styles.texts}>
          <Bone width="60%" delay={row * 60} />
          <Bone width="40%" height={12} delay={row * 60} />
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { ...pageColumn, flex: 1, paddingTop: spacing.lg, gap: spacing.xl },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: spacing.sm },
});
