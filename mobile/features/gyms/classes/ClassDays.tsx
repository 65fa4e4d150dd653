import { daysShown } from '@corvanta/shared/src/gyms/classes/daysShown';
import type { MemberGym, MemberGymClass } from '@corvanta/shared/src/gyms/MemberGym';
import { dayChip } from '@corvanta/shared/src/gyms/classes/memberClassWords';
import { type GymTime, isClassOver } from '@corvanta/shared/src/gyms/gymClock';
import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import { Fragment, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { Separator } from '#/components/rows/Separator';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { DayPill } from '#/components/week/DayPill';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useMyGymClasses } from '../data/useMyGymClasses';
import { useMyGymsActions } from '../data/useMyGymsActions';
import { GymSectionTitle } from '../marks/GymSectionTitle';
import { useGymColors } from '../marks/useGymColors';
import { classKey } from './classKey';
import { GymClassRow } from './GymClassRow';
import { useClassActions } from './useClassActions';

interface ClassDaysProps {
  gym: MemberGym;
  /** The gym's clock. */
  time: GymTime;
  now: Date;
}

/** What a member has booked, and everything else of the next weeks, day by day. */
export function ClassDays({ gym, time, now }: ClassDaysProps) {
  const { t } = useLocalization();
  const { orgId } = gym.org;
  const { schedule, loading, error } = useMyGymClasses(orgId, true);
  const { refreshGym } = useMyGymsActions();
  const [picked, setPicked] = useState<string | null>(null);
  const { act, busy, dialogs } = useClassActions(gym);
  // What was read a while ago may be over by now.
  const isAhead = (entry: MemberGymClass) => !isClassOver(entry, time);
  const upcoming = (gym.upcomingClasses ?? []).filter(isAhead);
  const booked = upcoming.filter(({ myBookingStatus }) => myBookingStatus === 'BOOKED');
  const classes = (schedule?.classes ?? gym.todayClasses ?? []).filter(isAhead);
  // A day that has passed since it was picked is no choice any more.
  const day = picked !== null && picked >= time.date ? picked : firstDay(classes, time.date);
  const shown = classes.filter((entry) => (entry.date ?? time.date) === day);
  const rows = { gym, now, busy, onAct: act };
  return (
    <>
      {upcoming.length > 0 && (
        <>
          <GymSectionTitle title={booked.length > 0 ? t('You’re booked') : t('You’re in line')} />
          <Card padding="px-4 py-0">
            {upcoming.map((entry, index) => (
              <Fragment key={classKey(entry)}>
                {index > 0 && <Separator />}
                <GymClassRow {...rows} entry={entry} dated={time.date} />
              </Fragment>
            ))}
          </Card>
        </>
      )}
      <GymSectionTitle title={t('Classes')} />
      <DayStrip
        gym={gym}
        today={time.date}
        day={day}
        booked={new Set(booked.map(({ date }) => date ?? time.date))}
        onPick={setPicked}
      />
      {loading && shown.length === 0 ? (
        <Bone height={216} borderRadius={16} />
      ) : error && !schedule ? (
        <ErrorState title={t('Could not load the classes')} onRetry={() => refreshGym(orgId)} />
      ) : (
        <Card padding="px-4 py-0">
          {shown.length === 0 && (
            <Text color="textSecondary" style={styles.none}>
              {day === time.date ? t('No more classes today.') : t('No classes on this day.')}
            </Text>
          )}
          {shown.map((entry, index) => (
            <Fragment key={classKey(entry)}>
              {index > 0 && <Separator />}
              <GymClassRow {...rows} entry={entry} />
            </Fragment>
          ))}
        </Card>
      )}
      {dialogs}
    </>
  );
}

/** Today, unless its classes are over and tomorrow has some. */
function firstDay(classes: readonly { date?: string | null }[], today: string): string {
  const days = classes.map(({ date }) => date ?? today).toSorted();
  const tomorrow = addDaysYmd(today, 1);
  return !days.includes(today) && days.includes(tomorrow) ? tomorrow : today;
}

interface DayStripProps {
  gym: MemberGym;
  today: string;
  day: string;
  booked: ReadonlySet<string>;
  onPick: (day: string) => void;
}

function DayStrip({ gym, today, day, booked, onPick }: DayStripProps) {
  const { t } = useLocalization();
  const { fill } = useGymColors(gym.org);
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.days}
    >
      {Array.from({ length: daysShown(gym.rules) }, (_, ahead) => addDaysYmd(today, ahead)).map((one) => {
        const { label } = dayChip(one, today);
        const isChosen = one === day;
        return (
          <DayPill
            key={one}
            day={one}
            isToday={one === today}
            isSelected={isChosen}
            accent={fill}
            hasDot={booked.has(one)}
            accessibilityRole="button"
            accessibilityLabel={booked.has(one) ? t('{day}, booked', { day: label }) : t(label)}
            accessibilityState={{ selected: isChosen }}
            onPress={() => onPick(one)}
          />
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  none: { paddingVertical: spacing.lg },
  // The strip runs to the page's edges.
  strip: { marginHorizontal: -spacing.lg, flexGrow: 0 },
  days: { gap: spacing.sm, paddingHorizontal: spacing.lg },
});
