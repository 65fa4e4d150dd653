import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

/** Says on a cover in the second column what is open there, such as "Program". */
export const PaneHeroChips = ({ kind }: { kind: string }) => (
  <View style={styles.chip}>
    <Text variant="labelSmall" color="textOnImage" numberOfLines={1}>
      {kind}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  chip: {
    height: 26,
    alignSelf: 'flex-start',
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
    borderRadius: 13,
    backgroundColor: 'rgba(0,0,0,0.38)',
  },
});
