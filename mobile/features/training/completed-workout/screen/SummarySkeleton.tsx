import { StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { pageColumn, spacing } from '#/components/type/tokens';

/** The summary's shape, for the moment in which the database opens. */
export const SummarySkeleton = () => (
  <View style={styles.page}>
    <Bone width={104} height={104} borderRadius={52} />
    <Bone width={180} height={28} delay={100} />
    <Bone height={138} borderRadius={16} delay={200} />
    <Bone height={300} borderRadius={20} delay={300} />
  </View>
);

const styles = StyleSheet.create({ page: { ...pageColumn, alignItems: 'center', gap: spacing.xl } });
