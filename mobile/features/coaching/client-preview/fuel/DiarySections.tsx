import { fuelHistoryDays } from '@corvanta/shared/src/coaching/preview/clientPreview';
import type { CoachingClientPreview } from '@corvanta/shared/src/coaching/preview/CoachingClientPreview';
import { buildDiaryDay } from '@corvanta/shared/src/food/nutrition/diary/buildDiaryDay';
import { mealSlotLabel } from '@corvanta/shared/src/food/nutrition/mealSlots';
import { getEnergyUnitLabel } from '@corvanta/shared/src/units/energyUnit';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { StyleSheet, View } from 'react-native';
import { ProgressRing } from '#/components/feedback/ProgressRing';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Card } from '#/components/kit/Card';
import { Section } from '#/components/rows/Section';
import { Separator } from '#/components/rows/Separator';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { FoodRow } from '#/features/food/diary-day/FoodRow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { MacroLine } from './MacroLine';
import { EmptyCard } from '../PreviewParts';
import { useDiaryRings } from './useDiaryRings';

interface DiarySectionProps {
  preview: CoachingClientPreview;
  day: string;
  onDay: (day: string) => void;
  accent: string;
}

/** One day of the diary, meal by meal, and the other days that are shared. */
export function DiarySection({ preview, day, onDay, accent }: DiarySectionProps) {
  const { t, language } = useLocalization();
  const { measurementSystem } = useAuth();
  const rings = useDiaryRings(preview, accent);
  const dates = Object.keys(rings).toSorted();
  const { totals, slots } = buildDiaryDay((preview.diary ?? []).filter(({ entryDate }) => entryDate === day));
  return (
    <>
      <View role="tablist" style={styles.days}>
        {dates.map((date) => {
          const ring = rings[date];
          const isShown = date === day;
          return (
            <PressableOpacity
              key={date}
              accessibilityRole="tab"
              accessibilityState={{ selected: isShown }}
              accessibilityLabel={`${calendarDayText(date, language, { weekday: 'long', day: 'numeric' })}, ${ring?.label ?? ''}`}
              haptic="selection"
              onPress={() => onDay(date)}
              style={styles.day}
            >
              <Text variant="caption" color={isShown ? 'text' : 'textTertiary'}>
                {calendarDayText(date, language, { weekday: 'short' })}
              </Text>
              <ProgressRing size={38} stroke={4} progress={ring?.progress ?? 0} color={ring?.color}>
                <Text variant={isShown ? 'label' : 'bodySmall'} color={isShown ? 'text' : 'textSecondary'}>
                  {Number(date.slice(8))}
                </Text>
              </ProgressRing>
              <View style={[styles.dot, isShown && { backgroundColor: accent }]} />
            </PressableOpacity>
          );
        })}
      </View>
      <Card style={styles.card}>
        <View style={styles.line}>
          <Text variant="number">{wholeText(totals.kcal)}</Text>
          <Text color="textSecondary">{getEnergyUnitLabel(measurementSystem)}</Text>
          <Text variant="bodySmall" color="textSecondary" align="right" style={styles.label}>
            {rings[day]?.label}
          </Text>
        </View>
        <MacroLine macros={totals} />
      </Card>
      {slots.length === 0 && <EmptyCard text={t('Nothing was logged on this day.')} />}
      {slots.map(({ mealSlot, entries, totals: eaten }) => (
        <Section key={mealSlot} title={t(mealSlotLabel(mealSlot))} action={wholeText(eaten.kcal)}>
          {entries.map((entry, place) => (
            <FoodRow key={entry.diaryEntryId ?? place} entry={entry} />
          ))}
        </Section>
      ))}
    </>
  );
}

interface HistorySectionProps {
  preview: CoachingClientPreview;
  accent: string;
  onOpenDay: (day: string) => void;
}

/** The shared days below each other. A press opens one. */
export function HistorySection({ preview, accent, onOpenDay }: HistorySectionProps) {
  const { language } = useLocalization();
  const rings = useDiaryRings(preview, accent);
  const days = fuelHistoryDays(preview.diary ?? [], preview.diaryFrom, preview.day);
  return (
    <Card padding="px-4 py-1">
      {days.map(({ date, rollup }, place) => {
        const ring = rings[date];
        const name = calendarDayText(date, language, { weekday: 'long', day: 'numeric', month: 'short' });
        return (
          <View key={date}>
            {place > 0 && <Separator />}
            <PressableOpacity
              accessibilityLabel={`${name}, ${ring?.label ?? ''}`}
              onPress={() => onOpenDay(date)}
              style={styles.row}
            >
              <ProgressRing size={40} stroke={5} progress={ring?.progress ?? 0} color={ring?.color} />
              <View style={styles.texts}>
                <Text variant="label">{name}</Text>
                <Text variant="bodySmall" color="textSecondary">
                  {ring?.label}
                </Text>
                {rollup && <MacroLine macros={rollup} />}
              </View>
              <Icon name="chevron-forward" size={18} color="textTertiary" />
            </PressableOpacity>
          </View>
        );
      })}
    </Card>
  );
}

const styles = StyleSheet.create({
  days: { flexDirection: 'row' },
  day: { flex: 1, alignItems: 'center', gap: spacing.xs },
  dot: { width: 5, height: 5, borderRadius: 3 },
  card: { gap: spacing.md },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.xs },
  label: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.md },
  texts: { flex: 1, gap: 2 },
});
