import { StyleSheet } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Text } from '#/components/type/Text';

/** A quiet way into the demo. */
export const DemoLink = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <PressableOpacity accessibilityRole="button" onPress={onPress} style={styles.link}>
    <Text variant="bodySmall" color="textSecondary" style={styles.label}>
      {label}
    </Text>
  </PressableOpacity>
);

const styles = StyleSheet.create({
  link: { minHeight: 44, alignSelf: 'center', justifyContent: 'center' },
  label: { textDecorationLine: 'underline' },
});
