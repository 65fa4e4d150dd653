import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

export type RecipeTab = 'mine' | 'browse';

interface RecipeTabsProps {
  tab: RecipeTab;
  onChange: (tab: RecipeTab) => void;
}

const TABS: readonly { value: RecipeTab; label: Phrase }[] = [
  { value: 'mine', label: phrase('My Recipes') },
  { value: 'browse', label: phrase('Browse') },
];

/** Between one's own recipes and everybody's. The sections above it have a switch already. */
export function RecipeTabs({ tab, onChange }: RecipeTabsProps) {
  const { t } = useLocalization();
  return (
    <View role="tablist" style={styles.tabs}>
      {TABS.map(({ value, label }) => (
        <Chip
          key={value}
          accessibilityRole="tab"
          label={t(label)}
          active={tab === value}
          onPress={() => onChange(value)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', gap: spacing.sm, paddingVertical: spacing.xs },
});
