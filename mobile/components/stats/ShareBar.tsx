import { StyleSheet, View } from 'react-native';

interface ShareBarProps {
  /** Each as wide as its share of the sum. */
  segments: readonly { key: string; share: number; color: string }[];
}

/** One bar, split into what it is made of. */
export const ShareBar = ({ segments }: ShareBarProps) => (
  <View aria-hidden style={styles.bar}>
    {segments.map(
      ({ key, share, color }) =>
        share > 0 && <View key={key} style={{ flexGrow: share, flexBasis: 0, backgroundColor: color }} />,
    )}
  </View>
);

const styles = StyleSheet.create({
  bar: { height: 8, borderRadius: 4, flexDirection: 'row', gap: 2, overflow: 'hidden' },
});
