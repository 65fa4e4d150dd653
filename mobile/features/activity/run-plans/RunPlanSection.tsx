import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import type { RunSession } from '@corvanta/shared/src/running/RunPlan';
import { runPlanTitle } from '@corvanta/shared/src/running/runPlanCatalog';
import { runMinutesLabel } from '@corvanta/shared/src/running/runPlanLabels';
import { useEffect, useState } from 'react';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useLocalRunPlan } from './localRunPlan';
import { RunSheet } from './plan/RunSheet';
import { syncRunPlan } from './syncRunPlan';
import { useStartPlannedRun } from './useStartPlannedRun';
import { useTodaysRun } from './useTodaysRun';

/** Today's run, and the way to the person's plan or to a first one. */
export function RunPlanSection() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { document } = useLocalRunPlan();
  const next = useTodaysRun();
  const startRun = useStartPlannedRun();
  const [openRun, setOpenRun] = useState<RunSession | null>(null);
  useEffect(syncRunPlan, []);
  return (
    <>
      <MenuSection margin="mx-0">
        {next && (
          <ListItem
            icon="today-outline"
            iconColor="primary"
            title={t("Today's run")}
            subtitle={t('{run}, {length}', {
              run: phraseFromData(next.title),
              length: runMinutesLabel(next.minutes),
            })}
            showChevron
            onPress={() => setOpenRun(next)}
          />
        )}
        <ListItem
          icon="trail-sign-outline"
          title={t('Run plan')}
          subtitle={document ? t(runPlanTitle(document.settings)) : t('From a goal to your next run')}
          showChevron
          onPress={() => navigation.navigate('DovAroru')}
        />
      </MenuSection>
      <RunSheet run={openRun} onClose={() => setOpenRun(null)} onStart={startRun} />
    </>
  );
}
