import { buildRunPlan } from '@corvanta/shared/src/activity/run-plans/buildRunPlan';
import { runPlanTitle } from '@corvanta/shared/src/activity/run-plans/runPlanCatalog';
import type { RunPlanDocument } from '@corvanta/shared/src/activity/run-plans/runPlanSettings';
import { runPlanWeekIndexForDate } from '@corvanta/shared/src/activity/run-plans/runPlanViews';
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { IconText } from '#/components/rows/IconText';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { planEnd } from './planSummary';

interface RunPlanHeroCardProps {
  document: RunPlanDocument;
  completedSessionIds: ReadonlySet<string>;
  onPress: () => void;
}

/** The person's plan, and how far they have come in it. */
export const RunPlanHeroCard = memo(function RunPlanHeroCard({
  document,
  completedSessionIds,
  onPress,
}: RunPlanHeroCardProps) {
  const { t, language } = useLocalization();
  const today = useToday();
  const { settings } = document;
  const runs = useMemo(() => buildRunPlan(document).weeks.flatMap((week) => week.runs), [document]);
  const shortDate = (date: string) => calendarDayText(date, language, { day: 'numeric', month: 'short' });
  return (
    <Card onPress={onPress} style={styles.card}>
      <View style={styles.head}>
        <View style={styles.texts}>
          <Text variant="label" color="textSecondary">
            {t('Run plan')}
          </Text>
          <Text variant="h3">{t(runPlanTitle(settings))}</Text>
        </View>
        <Icon name="chevron-forward" size={18} color="textTertiary" />
      </View>
      <View style={styles.facts}>
        <IconText
          icon="calendar-outline"
          color="textTertiary"
          text={t('Week {number} of {count}', {
            number: runPlanWeekIndexForDate(settings, today) + 1,
            count: settings.weeks,
          })}
        />
        <IconText
          icon="checkmark-circle-outline"
          color="textTertiary"
          text={t('{done} of {count} runs', {
            done: runs.filter(({ id }) => completedSessionIds.has(id)).length,
            count: runs.length,
          })}
        />
        <IconText icon="flag-outline" color="textTertiary" text={t(planEnd(settings, shortDate))} />
      </View>
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { gap: spacing.md, marginBottom: spacing.xl },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.lg, rowGap: spacing.xs },
});
