import type { RunSession } from '@corvanta/shared/src/activity/run-plans/RunPlan';
import { runMinutesLabel } from '@corvanta/shared/src/activity/run-plans/runPlanLabels';
import { runSessionBlueprint } from '@corvanta/shared/src/activity/run-plans/runSessionBlueprint';
import { StyleSheet, View } from 'react-native';
import { IntervalBlueprintBar } from '#/components/interval-bar/IntervalBlueprintBar';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';

interface NextRunCardProps {
  run: RunSession;
  /** Opens it step by step. */
  onOpen: () => void;
  /** Leads straight to the recorder. */
  onStart?: (() => void) | undefined;
}

/** The run that comes next. */
export function NextRunCard({ run, onOpen, onStart }: NextRunCardProps) {
  const { t, language } = useLocalization();
  const today = useToday();
  const blueprint = runSessionBlueprint(run);
  const isToday = run.date === today;
  return (
    <Card style={styles.card}>
      <View>
        <Text variant="label" color="textSecondary">
          {isToday
            ? t('Today')
            : t('Next run: {day}', {
                day: calendarDayText(run.date, language, { weekday: 'long', day: 'numeric', month: 'short' }),
              })}
        </Text>
        <View style={styles.line}>
          <Text variant="h3" style={styles.title}>
            {t(run.title)}
          </Text>
          <Text variant="number">{t(runMinutesLabel(run.minutes))}</Text>
        </View>
      </View>
      {blueprint && <IntervalBlueprintBar blueprint={blueprint} />}
      <View style={styles.buttons}>
        <Button
          flex={1}
          variant={isToday && !onStart ? 'primary' : 'secondary'}
          title={isToday && !onStart ? t("See today's run") : t('See the run')}
          onPress={onOpen}
        />
        {onStart && <Button flex={1} icon="play" title={t('Start')} onPress={onStart} />}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.md },
  title: { flex: 1 },
  buttons: { flexDirection: 'row', gap: spacing.md },
});
