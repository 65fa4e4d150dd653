import { StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { spacing } from '#/components/type/tokens';

/** People who are still to come. */
export const PeopleSkeleton = ({ count = 5 }: { count?: number }) => (
  <View style={styles.list}>
    {Array.from({ length: count }, (_none, key) => (
      <View key={key} style={styles.row}>
        <Bone width={44} height={44} borderRadius={22} />
        <View style={styles.texts}>
          <Bone width="50%" height={14} />
          <Bone width="35%" height={11} />
        </View>
        <Bone width={96} height={34} borderRadius={16} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { gap: spacing.xl, paddingTop: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: spacing.sm },
});
