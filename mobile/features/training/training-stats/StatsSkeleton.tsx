import { StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { spacing } from '#/components/type/tokens';

/** Stands for the statistics until the logs have been read. */
export const StatsSkeleton = () => (
  <View style={styles.page}>
    <Card style={styles.card}>
      <Bone width="40%" height={34} />
      <Bone width="30%" delay={60} />
      <Bone height={140} delay={120} />
      <View style={styles.tabs}>
        {[0, 1, 2, 3, 4].map((tab) => (
          <View key={tab} style={styles.tab}>
            <Bone height={36} delay={180 + tab * 40} />
          </View>
        ))}
      </View>
    </Card>
    {[0, 1].map((section) => (
      <Card key={section} style={styles.card}>
        {section > 0 && <Bone width="35%" height={20} delay={360} />}
        <Bone width="60%" delay={420 + section * 120} />
        <Bone height={section === 0 ? 120 : 220} delay={540 + section * 120} />
      </Card>
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { gap: spacing.lg },
  card: { gap: spacing.md },
  tabs: { flexDirection: 'row', gap: spacing.sm },
  tab: { flex: 1 },
});
