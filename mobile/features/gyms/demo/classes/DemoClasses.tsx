import { DEMO_WEEKDAY } from '@corvanta/shared/src/gyms/demoClock';
import { weekdayShort } from '@corvanta/shared/src/gyms/gymLabels';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Section } from '#/components/rows/Section';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { readAs } from '#/platform/accessibility/readAs';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { GymSection } from '../../marks/GymSection';
import type { Gym, WorkoutOfDay } from '../../world/GymWorld';
import { useGymsStore } from '../../world/gymsStore';
import { scheduleFor } from '../../world/scheduleFor';
import { ExpressCircuitCard } from '../club/ExpressCircuitCard';
import { DEMO_WEEKS } from '../demoTables';
import { useBrandInk } from '../useBrandInk';
import { ClassRosterCard } from './ClassRosterCard';

/** Tonight's classes with their people, the week and the workout of the day. */
export function DemoClasses({ gym }: { gym: Gym }) {
  const { t } = useLocalization();
  const { classes, gyms, wods } = useGymsStore();
  const entries = scheduleFor(classes, gyms, gym.id);
  const wod = wods.find(({ gymId }) => gymId === gym.id);
  return (
    <WorkspaceScroll contentStyle={styles.page}>
      <GymSection
        title={t("Today's classes")}
        detail={entries.length > 0 ? t('Tap a class to check people in') : undefined}
      >
        {entries.length > 0 ? (
          <ClassRosterCard entries={entries} />
        ) : (
          <EmptyCard
            title={t('No classes yet')}
            body={t(
              'Your timetable shows up here once you add classes. Members book in the app, and you check them in from this list.',
            )}
          />
        )}
      </GymSection>
      <WeekCard gym={gym} />
      {wod && <WorkoutCard wod={wod} />}
      {gym.club && <ExpressCircuitCard gym={gym} />}
    </WorkspaceScroll>
  );
}

const EmptyCard = ({ title, body }: { title: string; body: string }) => (
  <Card>
    <Text variant="label">{title}</Text>
    <Text variant="bodySmall" color="textSecondary">
      {body}
    </Text>
  </Card>
);

const TALLEST = 72;

/** How many have booked on each day. */
function WeekCard({ gym }: { gym: Gym }) {
  const { t } = useLocalization();
  const ink = useBrandInk(gym.brandColor);
  const schedule = DEMO_WEEKS.get(gym.id);
  if (!schedule) return null;
  const days = schedule.week.map((classes) =>
    classes.reduce((sum, { id }) => sum + (schedule.booked.get(id) ?? 0), 0),
  );
  const most = Math.max(...days, 1);
  return (
    <Section title={t('Booked this week')} detail={schedule.programs.join(' · ')}>
      <Card style={styles.week}>
        {days.map((count, day) => {
          const name = t(weekdayShort(day));
          return (
            <View key={name} {...readAs(t('{day}: {count} booked', { day: name, count }))} style={styles.day}>
              <Text variant="caption" color="textSecondary">
                {count}
              </Text>
              <View
                style={[
                  styles.bar,
                  { height: Math.max(4, (count / most) * TALLEST), backgroundColor: ink },
                  day > DEMO_WEEKDAY && styles.ahead,
                ]}
              />
              <Text variant="caption" color={day === DEMO_WEEKDAY ? 'text' : 'textTertiary'}>
                {name}
              </Text>
            </View>
          );
        })}
      </Card>
    </Section>
  );
}

function WorkoutCard({ wod }: { wod: WorkoutOfDay }) {
  const { t } = useLocalization();
  return (
    <Section title={t('Workout of the day')}>
      <Card style={styles.wod}>
        <Text variant="h3">{wod.name}</Text>
        {wod.lines.map((line) => (
          <Text key={line} color="textSecondary">
            {line}
          </Text>
        ))}
      </Card>
    </Section>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.xl },
  week: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.sm },
  day: { flex: 1, alignItems: 'center', gap: spacing.xs },
  bar: { alignSelf: 'stretch', borderRadius: 6 },
  ahead: { opacity: 0.45 },
  wod: { gap: spacing.xs },
});
