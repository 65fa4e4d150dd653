import { StyleSheet, View } from 'react-native';
import { Bone } from '../kit/Bone';
import { spacing } from '../type/tokens';

/** Stands in for a sheet's content while it loads. */
export const SheetContentSkeleton = ({ rows = 4 }: { rows?: number }) => (
  <View aria-hidden style={styles.column}>
    <Bone width="60%" height={22} />
    {Array.from({ length: rows }, (_, index) => (
      <Bone key={index} height={52} borderRadius={8} delay={index * 80} />
    ))}
  </View>
);

const styles = StyleSheet.create({ column: { gap: spacing.md, paddingTop: spacing.sm } });
