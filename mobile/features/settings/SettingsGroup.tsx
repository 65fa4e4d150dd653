import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface SettingsGroupProps {
  title: string;
  detail?: string | undefined;
  children: ReactNode;
}

/** One thing to settle: what it is, a word about it, and below it what can be chosen. */
export const SettingsGroup = ({ title, detail, children }: SettingsGroupProps) => (
  <View style={styles.group}>
    <View style={styles.texts}>
      <Text variant="h4">{title}</Text>
      {detail ? (
        <Text variant="bodySmall" color="textSecondary">
          {detail}
        </Text>
      ) : null}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  group: { gap: spacing.md, paddingBottom: spacing.xl },
  texts: { gap: 2 },
});
