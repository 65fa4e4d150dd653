import { runPlanTitle } from '@corvanta/shared/src/running/runPlanCatalog';
import { ListItem } from '#/components/kit/ListItem';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useLocalRunPlan } from './localRunPlan';

/** The way to the person's run plan, or to a first one. */
export function RunPlanRow() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { document } = useLocalRunPlan();
  return (
    <ListItem
      icon="trail-sign-outline"
      title={t('Run plan')}
      subtitle={document ? t(runPlanTitle(document.settings)) : t('From a goal to your next run')}
      showChevron
      onPress={() => navigation.navigate('DovAroru')}
    />
  );
}
