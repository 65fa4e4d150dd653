import { StyleSheet, View } from 'react-native';
import { Bone } from '../kit/Bone';
import { Card } from '../kit/Card';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { FACE_SIDE } from './WorkoutFaces';

const FACES = 5;

interface WorkoutCardSkeletonProps {
  /** How many lines the card has below its title. */
  lines?: number;
  /** The card ends with a large button. */
  hasButton?: boolean;
  delay?: number;
}

/** As tall as the card of a workout that is being loaded, so that nothing moves when it comes. */
export const WorkoutCardSkeleton = ({
  lines = 1,
  hasButton = false,
  delay = 0,
}: WorkoutCardSkeletonProps) => (
  <Card style={styles.card}>
    <View style={styles.texts}>
      <LineBone variant="h4" width="42%" delay={delay} />
      {Array.from({ length: lines }, (_, index) => (
        <LineBone key={index} variant="bodySmall" width="26%" delay={delay} />
      ))}
    </View>
    <View style={styles.faces}>
      {Array.from({ length: FACES }, (_, index) => (
        <Bone key={index} width={FACE_SIDE} height={FACE_SIDE} borderRadius={10} delay={delay} />
      ))}
    </View>
    {hasButton && <Bone height={56} borderRadius={16} delay={delay} />}
  </Card>
);

interface LineBoneProps {
  variant: 'h4' | 'bodySmall';
  width: `${number}%`;
  delay: number;
}

/** An empty line of text gives the height, since people choose their own letter size. */
const LineBone = ({ variant, width, delay }: LineBoneProps) => (
  <View style={styles.line}>
    <Text variant={variant}> </Text>
    <Bone width={width} height="70%" delay={delay} style={styles.bone} />
  </View>
);

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  texts: { gap: 2 },
  line: { justifyContent: 'center' },
  bone: { position: 'absolute' },
  faces: { flexDirection: 'row', gap: spacing.sm },
});
