import { StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { spacing } from '#/components/type/tokens';

/**
 * Each number is both the row's key and its place in the wave: delays run from 0 to 450 in steps
 * of 90.
 */
const ROWS = [0, 1, 2, 3, 4, 5];

/** The places of exercises while the device still looks for them. */
export const ExerciseSkeleton = () =>
  ROWS.map((row) => (
    <View key={row} style={styles.row}>
      <Bone width={56} height={56} borderRadius={14} delay={row * 90} />
      <View style={styles.texts}>
        <Bone width="55%" height={16} delay={row * 90} />
        <Bone width="35%" delay={row * 90} />
      </View>
    </View>
  ));

const styles = StyleSheet.create({
  row: {
    minHeight: 76,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
  },
  texts: { flex: 1, gap: spacing.sm },
});
