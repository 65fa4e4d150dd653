import type { RunSession } from '@corvanta/shared/src/activity/run-plans/RunPlan';
import { runMinutesLabel } from '@corvanta/shared/src/activity/run-plans/runPlanLabels';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { ListItem } from '#/components/kit/ListItem';
import { KeptPlace } from '#/components/lazy/KeptPlace';
import { MenuSection } from '#/components/rows/MenuSection';
import { spacing } from '#/components/type/tokens';
import { useHasTimeOff } from '#/features/training/programs/useHasTimeOff';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useLocalRunPlan } from './localRunPlan';
import { OfferedPlans } from './OfferedPlans';
import { RunSheet } from './plan/RunSheet';
import { RunPlanHeroCard } from './RunPlanHeroCard';
import { syncRunPlan } from './syncRunPlan';
import { useCompletedSessions } from './useCompletedSessions';
import { usePlanSoFar } from './usePlanSoFar';
import { useStartPlannedRun } from './useStartPlannedRun';
import { useTodaysRun } from './useTodaysRun';

/** The person's plan with today's run, or the way to a first one. */
export function RunPlanSection() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { document: own, isRead } = useLocalRunPlan();
  const document = usePlanSoFar(own);
  const completed = useCompletedSessions();
  const { run } = useTodaysRun();
  const next = useHasTimeOff() ? null : run;
  const startRun = useStartPlannedRun();
  const [openRun, setOpenRun] = useState<RunSession | null>(null);
  useEffect(syncRunPlan, []);
  const openPlan = () => navigation.navigate('DovAroru');
  return (
    <KeptPlace
      part="runPlan"
      isComing={!isRead}
      skeleton={
        <View style={styles.skeleton}>
          <Bone height={68} borderRadius={16} />
          <Bone height={208} borderRadius={16} />
        </View>
      }
    >
      {document ? (
        <RunPlanHeroCard document={document} completedSessionIds={completed} onPress={openPlan} />
      ) : (
        <MenuSection margin="mx-0">
          <ListItem
            icon="trail-sign-outline"
            title={t('Run plan')}
            subtitle={t('From a goal to your next run')}
            showChevron
            onPress={openPlan}
          />
        </MenuSection>
      )}
      {!document && <OfferedPlans />}
      {next && (
        <MenuSection margin="mx-0">
          <ListItem
            icon="today-outline"
            iconColor="primary"
            title={t("Today's run")}
            subtitle={t('{run}, {length}', {
              run: next.title,
              length: runMinutesLabel(next.minutes),
            })}
            showChevron
            onPress={() => setOpenRun(next)}
          />
        </MenuSection>
      )}
      <RunSheet run={openRun} onClose={() => setOpenRun(null)} onStart={startRun} />
    </KeptPlace>
  );
}

const styles = StyleSheet.create({ skeleton: { gap: spacing.lg, paddingBottom: spacing.xl } });
