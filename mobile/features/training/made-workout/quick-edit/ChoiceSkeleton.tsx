import { StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { spacing } from '#/components/type/tokens';

/** Stands for the choices until they are there. */
export const ChoiceSkeleton = () => (
  <View style={styles.skeleton}>
    <Bone height={64} />
    <Bone height={64} />
    <Bone height={64} />
  </View>
);

const styles = StyleSheet.create({
  skeleton: { gap: spacing.lg, paddingHorizontal: spacing.lg, paddingVertical: spacing.md },
});
