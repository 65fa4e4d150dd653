import { ScrollView, StyleSheet } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { DOCK } from '../chrome/studioColors';

interface DockTabsProps<Id extends string> {
  tabs: readonly { id: Id; label: string; icon?: IconName }[];
  value: Id;
  onChange: (id: Id) => void;
}

/** What a panel of the dock changes: one word lit, the others dim. */
export const DockTabs = <Id extends string>({ tabs, value, onChange }: DockTabsProps<Id>) => (
  <ScrollView
    horizontal
    accessibilityRole="tablist"
    showsHorizontalScrollIndicator={false}
    contentContainerStyle={styles.tabs}
  >
    {tabs.map(({ id, label, icon }) => {
      const color = id === value ? DOCK.text : DOCK.textDim;
      return (
        <PressableOpacity
          key={id}
          accessibilityRole="tab"
          accessibilityLabel={label}
          accessibilityState={{ selected: id === value }}
          haptic="selection"
          onPress={() => onChange(id)}
          style={styles.tab}
        >
          {icon && <Icon name={icon} size={17} color={color} />}
          <Text variant="labelSmall" color={color}>
            {label}
          </Text>
        </PressableOpacity>
      );
    })}
  </ScrollView>
);

const styles = StyleSheet.create({
  tabs: { gap: spacing.lg, minWidth: '100%', justifyContent: 'center' },
  tab: { height: 32, flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
});
