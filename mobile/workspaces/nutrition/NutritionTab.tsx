import { phrase } from '@corvanta/shared/src/localization/phrase';
import { FeatureSections } from '#/shell/workspace-shell/FeatureSections';
import { nutritionConfig } from './nutritionConfig';
import { NutritionSettingsButton } from './NutritionSettingsButton';

const ORDER = ['diary', 'recipes', 'plans', 'stats'];
const SECTIONS = ORDER.flatMap((value) => {
  const tab = nutritionConfig.tabs.find(({ key }) => key === value);
  return tab ? { value, label: tab.label } : [];
});

/** The Fuel tab: the nutrition workspace's sections. */
export const NutritionTab = () => (
  <FeatureSections
    config={nutritionConfig}
    workspaceKey="nutrition"
    title={phrase('Fuel')}
    initialTab="diary"
    sections={SECTIONS}
    headerAction={<NutritionSettingsButton />}
    tabPressKey="NutritionTab"
  />
);
