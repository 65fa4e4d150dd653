/*
 * Lets a person send a program's week to their watch and choose the day on which it starts. The
 * chosen day is this component's state; the week's items are worked out from it on each render and
 * handed to GarminSendCard, with the day chips as its children.
 */
import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { ChipScroll } from '#/components/inputs/ChipScroll';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { GarminSendCard } from './GarminSendCard';
import { garminDayLabel } from './send/garminLabels';
import { type ProgramWeekDay, programWeekGarminItems } from './send/programWeekGarminItems';

/** Offers to send a program's week to the person's watch, from the day on that they choose. */
export function GarminWeekCard({ days }: { days: readonly ProgramWeekDay[] }) {
  const { t } = useLocalization();
  const today = useToday();
  const [firstDay, setFirstDay] = useState(today);
  // Derived and not stored, so a tap on a chip changes the job that the card sends.
  const items = programWeekGarminItems(days, firstDay);
  // Without items there is no card at all. The return stands after the hooks, which must run on
  // each render.
  if (items.length === 0) return null;
  // The chips cover today and the six days after it: from 2026-03-10 they run to 2026-03-16.
  return (
    <GarminSendCard job={{ kind: 'week', items }}>
      <View>
        <Text variant="label" color="textSecondary">
          {t('First workout on')}
        </Text>
        <View style={styles.edgeToEdge}>
          <ChipScroll>
            {Array.from({ length: 7 }, (_value, place) => addDaysYmd(today, place)).map((day) => (
              <Chip
                key={day}
                label={day === today ? t('Today') : (garminDayLabel(day) ?? day)}
                active={day === firstDay}
                onPress={() => setFirstDay(day)}
              />
            ))}
          </ChipScroll>
        </View>
      </View>
    </GarminSendCard>
  );
}

/** The row brings its own margins, so that chips scroll to the sheet's edges. */
const styles = StyleSheet.create({ edgeToEdge: { marginHorizontal: -spacing.lg } });
