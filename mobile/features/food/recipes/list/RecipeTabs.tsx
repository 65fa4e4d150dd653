import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { useLocalization } from '#/lib/localization/useLocalization';

export type RecipeTab = 'mine' | 'browse';

interface RecipeTabsProps {
  tab: RecipeTab;
  onChange: (tab: RecipeTab) => void;
}

/** Between one's own recipes and everybody's. */
export function RecipeTabs({ tab, onChange }: RecipeTabsProps) {
  const { t } = useLocalization();
  return (
    <SegmentedControl
      items={[
        { value: 'mine', label: t('My Recipes') },
        { value: 'browse', label: t('Browse') },
      ]}
      value={tab}
      onChange={(value) => onChange(value === 'browse' ? 'browse' : 'mine')}
    />
  );
}
