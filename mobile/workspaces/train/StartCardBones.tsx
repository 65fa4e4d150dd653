import { StyleSheet } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { TileGrid } from '#/components/lists/TileGrid';
import { spacing } from '#/components/type/tokens';

const DELAYS = [0, 100, 200];

/** Placeholders while the templates are being loaded. */
export const StartCardBones = () => (
  <TileGrid leastWidth={300}>
    {DELAYS.map((delay) => (
      <Card key={delay} style={styles.card}>
        <Bone width="42%" height={20} delay={delay} />
        <Bone width="78%" delay={delay} />
      </Card>
    ))}
  </TileGrid>
);

const styles = StyleSheet.create({ card: { gap: spacing.md } });
