import { StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { spacing } from '#/components/type/tokens';

const DELAYS = [0, 100, 200, 300];

/** Cards in the shape of those that are being read. */
export const RecipeSkeleton = () => (
  <View style={styles.list}>
    {DELAYS.map((delay) => (
      <Card key={delay} padding="p-0" style={styles.card}>
        <Bone width={108} height={110} delay={delay} />
        <View style={styles.lines}>
          <Bone width="80%" delay={delay} />
          <Bone width="50%" height={12} delay={delay} />
          <Bone width="60%" height={12} delay={delay} />
        </View>
      </Card>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { gap: spacing.md },
  card: { flexDirection: 'row', overflow: 'hidden' },
  lines: { flex: 1, justifyContent: 'center', gap: spacing.sm, paddingHorizontal: 14 },
});
