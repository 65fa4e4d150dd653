import { decodeRunningPlanSafe } from '@corvanta/shared/src/coaching/preview/clientPreview';
import type {
  CoachingClientPreview,
  PreviewRunningPlan,
} from '@corvanta/shared/src/coaching/preview/CoachingClientPreview';
import { runPlanTitle } from '@corvanta/shared/src/activity/run-plans/runPlanCatalog';
import { runPlanWeekTabs } from '@corvanta/shared/src/activity/run-plans/runPlanViews';
import { daysBetween } from '@corvanta/shared/src/utils/localDay';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Section } from '#/components/rows/Section';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { EmptyCard } from '../PreviewParts';
import { RunRows } from '../../run-plans/RunRows';

interface CardioSectionProps {
  preview: CoachingClientPreview;
  accent: string;
}

export function CardioSection({ preview, accent }: CardioSectionProps) {
  const { t } = useLocalization();
  const plans = preview.runningPlans ?? [];
  if (plans.length === 0) return <EmptyCard text={t('No run plan yet.')} />;
  return (
    <Section title={t('Run plans')}>
      {plans.map((source, place) => (
        <RunningPlanPreviewCard
          key={source.userRunningPlanId || `run-plan-${place}`}
          source={source}
          day={preview.day}
          accent={accent}
        />
      ))}
    </Section>
  );
}

interface RunningPlanPreviewCardProps {
  source: PreviewRunningPlan;
  /** The client's day. */
  day: string;
  accent: string;
}

/** A run plan in the week that the client is in. */
function RunningPlanPreviewCard({ source, day, accent }: RunningPlanPreviewCardProps) {
  const { t } = useLocalization();
  const { document, plan } = decodeRunningPlanSafe(source);
  if (!document || !plan) return <EmptyCard text={t('This run plan could not be read.')} />;
  const { startDate, weeks } = document.settings;
  const weekIndex = clamp(Math.floor(daysBetween(startDate, day) / 7), 0, weeks - 1);
  const week = plan.weeks[weekIndex];
  const done = new Set(source.completedSessionIds);
  const tabs = runPlanWeekTabs(plan, done);
  const total = tabs.reduce((sum, { runs }) => sum + runs, 0);
  const completed = tabs.reduce((sum, { completedRuns }) => sum + completedRuns, 0);
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <View style={styles.texts}>
          <Text variant="h4">{t(runPlanTitle(document.settings))}</Text>
          <Text variant="bodySmall" color="textSecondary">
            {t('Week {week} of {count}', { week: weekIndex + 1, count: weeks })}
          </Text>
        </View>
        <Text variant="numberSmall" color={accent}>
          {t('{completed} of {total}', { completed, total })}
        </Text>
      </View>
      <RunRows runs={week?.runs ?? []} done={done} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
});
