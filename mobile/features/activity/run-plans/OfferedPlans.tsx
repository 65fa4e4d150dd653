import { encodeRunPlan } from '@corvanta/shared/src/activity/run-plans/runPlanKey';
import { selectRunGoal } from '@corvanta/shared/src/activity/run-plans/runPlanCatalog';
import {
  defaultRunPlanSettings,
  type RunPlanSettings,
} from '@corvanta/shared/src/activity/run-plans/runPlanSettings';
import { StyleSheet, View } from 'react-native';
import { HorizontalScroll } from '#/components/lists/HorizontalScroll';
import { spacing } from '#/components/type/tokens';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { RunPlanPosterCard } from './plan/RunPlanPosterCard';
import { runsAWeek } from './planSummary';

/** Plans for who has none yet. Each can be looked at and changed before it becomes theirs. */
export function OfferedPlans() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const today = useToday();
  return (
    <View style={styles.strip}>
      <HorizontalScroll
        data={GOALS.map((goal) => planFor(goal, today))}
        itemWidth={POSTER_WIDTH}
        keyExtractor={({ goal }) => goal}
        renderItem={({ item: settings }) => (
          <RunPlanPosterCard
            shape="portrait"
            settings={settings}
            detail={t(runsAWeek(settings))}
            onPress={() =>
              navigation.navigate('DovAroru', { plan: encodeRunPlan({ settings, reviews: [] }) })
            }
          />
        )}
      />
    </View>
  );
}

const GOALS = ['start', '5k', '10k', 'half', 'base', 'return'];
const POSTER_WIDTH = 156;

const planFor = (goal: string, today: string): RunPlanSettings => ({
  ...selectRunGoal(defaultRunPlanSettings(today), goal),
  version: 3,
});

const styles = StyleSheet.create({
  // To the edges of the screen, past the page's margins.
  strip: { marginHorizontal: -spacing.lg, marginBottom: spacing.xl },
});
