import { StyleSheet, View } from 'react-native';
import { Bone } from '../kit/Bone';
import { Card } from '../kit/Card';
import { TileGrid } from '../lists/TileGrid';
import { spacing } from '../type/tokens';
import { FACE_SIDE } from './WorkoutFaces';

const DELAYS = [0, 100, 200];
const FACES = 5;

/** Placeholders while a list of workouts is being loaded. */
export const WorkoutListBones = () => (
  <TileGrid leastWidth={300}>
    {DELAYS.map((delay) => (
      <Card key={delay} style={styles.card}>
        <Bone width="42%" height={20} delay={delay} />
        <Bone width="26%" delay={delay} />
        <View style={styles.faces}>
          {Array.from({ length: FACES }, (_, index) => (
            <Bone key={index} width={FACE_SIDE} height={FACE_SIDE} borderRadius={10} delay={delay} />
          ))}
        </View>
      </Card>
    ))}
  </TileGrid>
);

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  faces: { flexDirection: 'row', gap: spacing.sm, marginTop: spacing.xs },
});
