import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceSettingsButton } from '#/shell/chrome/WorkspaceSettingsButton';

export function NutritionSettingsButton() {
  const { t } = useLocalization();
  return <WorkspaceSettingsButton workspace="nutrition" accessibilityLabel={t('Nutrition settings')} />;
}
