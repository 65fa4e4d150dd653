import { StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { spacing } from '#/components/type/tokens';

/** In the place of the week card until the activities are there. */
export const WeekCardSkeleton = () => (
  <Card style={styles.card}>
    <View style={styles.between}>
      <Bone width={84} height={16} />
      <Bone width={90} height={12} delay={40} />
    </View>
    <View style={styles.row}>
      <Bone width={104} height={104} borderRadius={52} delay={60} />
      <View style={styles.texts}>
        <Bone width="55%" height={32} delay={80} />
        <Bone width="40%" height={12} delay={100} />
        <Bone width="75%" height={13} delay={120} />
      </View>
    </View>
    <Bone height={112} delay={140} />
  </Card>
);

/** In the place of the latest activity. */
export const RecentActivitySkeleton = () => (
  <Card style={styles.card}>
    <View style={styles.row}>
      <Bone width={56} height={56} borderRadius={14} delay={60} />
      <View style={styles.texts}>
        <Bone width="48%" height={16} delay={60} />
        <Bone width="34%" height={12} delay={90} />
      </View>
    </View>
    <Bone height={88} borderRadius={12} delay={120} />
    <Bone width="60%" height={13} delay={150} />
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  between: { flexDirection: 'row', justifyContent: 'space-between' },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  texts: { flex: 1, gap: spacing.sm },
});
