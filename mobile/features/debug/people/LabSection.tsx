import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MenuSection } from '#/components/rows/MenuSection';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface LabSectionProps {
  title: string;
  count?: number;
  children: ReactNode;
}

export const LabSection = ({ title, count, children }: LabSectionProps) => (
  <View>
    <View style={styles.head}>
      <Text variant="tabLabel" role="heading" color="textTertiary" style={styles.title}>
        {title}
      </Text>
      {count !== undefined && (
        <Text variant="tabLabel" color="textTertiary">
          {count}
        </Text>
      )}
    </View>
    <MenuSection margin="mx-0" dividerInset={spacing.lg}>
      {children}
    </MenuSection>
  </View>
);

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.xs,
    marginBottom: spacing.sm,
  },
  title: { textTransform: 'uppercase', letterSpacing: 1.2 },
});
