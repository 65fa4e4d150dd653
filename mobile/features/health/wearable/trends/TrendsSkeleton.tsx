import { StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { spacing } from '#/components/type/tokens';

const STARTS = [0, 80, 160];

export const TrendsSkeleton = () => (
  <View aria-busy style={styles.cards}>
    {STARTS.map((delay) => (
      <Card key={delay} style={styles.card}>
        <Bone width="34%" height={15} delay={delay} />
        <View style={styles.figures}>
          <Bone width="30%" height={26} delay={delay + 40} />
          <Bone width="22%" height={18} delay={delay + 80} />
        </View>
        <Bone height={110} delay={delay + 120} />
      </Card>
    ))}
  </View>
);

const styles = StyleSheet.create({
  cards: { gap: spacing.lg },
  card: { gap: spacing.lg },
  figures: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-end' },
});
