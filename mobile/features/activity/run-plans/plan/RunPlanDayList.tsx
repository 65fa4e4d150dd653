import type { RunSession } from '@corvanta/shared/src/activity/run-plans/RunPlan';
import {
  raceDistanceLabel,
  runDistanceLabel,
  runMinutesLabel,
} from '@corvanta/shared/src/activity/run-plans/runPlanLabels';
import type { RunPlanDay } from '@corvanta/shared/src/activity/run-plans/runPlanViews';
import { StyleSheet, View } from 'react-native';
import { ListItem } from '#/components/kit/ListItem';
import { PillBadge } from '#/components/pill/PillBadge';
import { MenuSection } from '#/components/rows/MenuSection';
import { Text } from '#/components/type/Text';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { RunKindMark } from './RunKindMark';

interface RunPlanDayListProps {
  days: readonly RunPlanDay[];
  nextRunId: string | undefined;
  completedSessionIds: ReadonlySet<string>;
  /** Nobody runs by the plan at present. */
  isPaused: boolean;
  onRunPress: (run: RunSession) => void;
}

/** A week of a plan, day by day. */
export function RunPlanDayList(props: RunPlanDayListProps) {
  const { days, nextRunId, completedSessionIds, isPaused, onRunPress } = props;
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  return (
    <MenuSection margin="mx-0" dividerInset={72}>
      {days.flatMap(({ date, runs, event }) =>
        runs.length === 0
          ? [
              <ListItem
                key={date}
                leading={<DayMark date={date} />}
                title={event ? t('Race day') : isPaused ? t('Running paused') : t('Rest day')}
                titleColor={event ? 'text' : 'textTertiary'}
                subtitle={
                  event
                    ? event.distanceKm === null
                      ? t('Warm up gently and run by feel.')
                      : t('Your {{distance}} event. Warm up gently and run by feel.', {
                          distance: raceDistanceLabel(event.distanceKm, measurementSystem),
                        })
                    : undefined
                }
                right={<PillBadge size="sm" label={event ? t('Race') : t('Rest')} style={styles.badge} />}
              />,
            ]
          : runs.map((run) => (
              <ListItem
                key={run.id}
                leading={<DayMark date={date} />}
                title={t(run.title)}
                subtitle={[
                  t(runMinutesLabel(run.minutes)),
                  run.estimatedKm && t(runDistanceLabel(run.estimatedKm, measurementSystem, run.kind)),
                ]
                  .filter(Boolean)
                  .join(' · ')}
                right={
                  <RunKindMark
                    kind={run.kind}
                    isNext={run.id === nextRunId}
                    isDone={completedSessionIds.has(run.id)}
                  />
                }
                showChevron
                onPress={() => onRunPress(run)}
              />
            )),
      )}
    </MenuSection>
  );
}

function DayMark({ date }: { date: string }) {
  const { language } = useLocalization();
  return (
    <View style={styles.day}>
      <Text variant="numberSmall" align="center">
        {calendarDayText(date, language, { day: 'numeric' })}
      </Text>
      <Text variant="caption" color="textSecondary" align="center">
        {calendarDayText(date, language, { weekday: 'short' })}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ day: { width: 40 }, badge: { alignSelf: 'center' } });
