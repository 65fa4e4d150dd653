import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

/** Heads a part of an editor. */
export const SheetTitle = ({ children }: { children: string }) => (
  <Text variant="h4" accessibilityRole="header">
    {children}
  </Text>
);

interface TextActionProps {
  label: string;
  accessibilityLabel?: string;
  onPress: () => void;
}

/** A quiet word to press. */
export const TextAction = ({ label, accessibilityLabel = label, onPress }: TextActionProps) => (
  <PressableOpacity
    accessibilityLabel={accessibilityLabel}
    hitSlop={8}
    onPress={onPress}
    style={styles.action}
  >
    <Text variant="label" color="textSecondary">
      {label}
    </Text>
  </PressableOpacity>
);

export const SheetPart = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.part}>
    <SheetTitle>{title}</SheetTitle>
    {children}
  </View>
);

const styles = StyleSheet.create({
  action: { minHeight: 32, justifyContent: 'center', alignSelf: 'flex-start' },
  part: { gap: spacing.md },
});
