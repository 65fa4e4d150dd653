import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { AvatarStack } from '#/components/kit/AvatarStack';
import { Card } from '#/components/kit/Card';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Separator } from '#/components/rows/Separator';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { ScheduleEntry } from '../../world/scheduleFor';
import { withFaces } from '../demoFaces';
import { CheckInRows } from './CheckInRows';
import { rosterOf } from './rosterOf';

/** On narrower phones a class's words need the whole row. */
const ROOM_FOR_FACES = 360;

/** A day's classes. Each opens to the people who have booked it. */
export function ClassRosterCard({ entries }: { entries: readonly ScheduleEntry[] }) {
  const { t } = useLocalization();
  const hasFaces = useWindowDimensions().width >= ROOM_FOR_FACES;
  // The class that is next stands open: somebody is at the desk for it.
  const [open, setOpen] = useState(() => entries.find(({ gymClass }) => isNext(gymClass))?.gymClass.id);
  const [checkedIn, setCheckedIn] = useState<Readonly<Record<string, readonly string[]>>>(() =>
    Object.fromEntries(
      entries.map(({ gymClass }) => [gymClass.id, rosterOf(gymClass).slice(0, gymClass.checkedIn ?? 0)]),
    ),
  );
  const toggle = (id: string, name: string) =>
    setCheckedIn((before) => {
      const inside = before[id] ?? [];
      const isIn = inside.includes(name);
      return { ...before, [id]: isIn ? inside.filter((one) => one !== name) : [...inside, name] };
    });
  return (
    <Card padding="px-4 py-1">
      {entries.map(({ gymClass, timeLabel, availability }, index) => {
        const { id, title, coach, room, done = false } = gymClass;
        const roster = rosterOf(gymClass);
        const inside = checkedIn[id] ?? [];
        const isOpen = open === id;
        return (
          <View key={id}>
            {index > 0 && <Separator />}
            <PressableOpacity
              accessibilityState={{ expanded: isOpen }}
              disabled={roster.length === 0}
              haptic="selection"
              onPress={() => setOpen(isOpen ? undefined : id)}
              style={[styles.row, done && !isOpen && styles.done]}
            >
              <Text variant="label" style={styles.time}>
                {t(timeLabel)}
              </Text>
              <View style={styles.texts}>
                <Text variant="label" numberOfLines={2}>
                  {title}
                </Text>
                <Text variant="bodySmall" color="textSecondary" numberOfLines={2}>
                  {[coach, room].filter(Boolean).join(' · ')}
                </Text>
                <Text variant="caption" color={inside.length > 0 ? 'success' : 'textTertiary'}>
                  {inside.length > 0
                    ? t('{count} in · {places}', { count: inside.length, places: availability })
                    : t(availability)}
                </Text>
              </View>
              {hasFaces && !isOpen && !done && <AvatarStack people={withFaces(roster)} max={2} size={28} />}
              {roster.length > 0 && (
                <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} color="textTertiary" />
              )}
            </PressableOpacity>
            {isOpen && (
              <CheckInRows people={roster} checkedIn={inside} onToggle={(name) => toggle(id, name)} />
            )}
          </View>
        );
      })}
    </Card>
  );
}

const isNext = ({ checkedIn, done, booked = 0 }: ScheduleEntry['gymClass']) =>
  !done && !checkedIn && booked > 0;

const styles = StyleSheet.create({
  row: {
    minHeight: 76,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingVertical: spacing.sm,
  },
  done: { opacity: 0.6 },
  time: { width: 68, fontVariant: ['tabular-nums'] },
  texts: { flex: 1, gap: 2 },
});
