import type { MealPlanDocument } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { dateForDayIndex } from '@corvanta/shared/src/food/meal-plans/planDates';
import { dayTotals } from '@corvanta/shared/src/food/meal-plans/planTotals';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { ScrollView } from 'react-native';
import { ListItem } from '#/components/kit/ListItem';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useEnergyUnit } from '../../diary/useNutritionIdentity';

interface PickDaySheetProps {
  visible: boolean;
  title: string;
  plan: MealPlanDocument;
  /** The day that it is about. */
  exceptDayIndex: number;
  onClose: () => void;
  onPick: (dayIndex: number) => void;
}

/** Another day of the plan. */
export const PickDaySheet = ({ plan, exceptDayIndex, onPick, ...sheet }: PickDaySheetProps) => (
  <BottomSheet {...sheet}>
    <ScrollView>
      <Days {...{ plan, exceptDayIndex, onPick }} />
    </ScrollView>
  </BottomSheet>
);

/** Worked out only while the sheet is open: the page is drawn anew with each changed amount. */
function Days({
  plan,
  exceptDayIndex,
  onPick,
}: Pick<PickDaySheetProps, 'plan' | 'exceptDayIndex' | 'onPick'>) {
  const { t } = useLocalization();
  const energyUnit = useEnergyUnit();
  const dayName = useDayName();
  return plan.days.map((day, index) => {
    const kcal = Math.round(dayTotals(day, plan.library).kcal);
    return index === exceptDayIndex ? null : (
      <ListItem
        key={index}
        icon="calendar-outline"
        title={dayName(plan, index)}
        subtitle={
          kcal > 0 ? t('{kcal} {unit}', { kcal: wholeText(kcal), unit: energyUnit }) : t('Nothing planned')
        }
        onPress={() => onPick(index)}
      />
    );
  });
}

/** "Monday, January 5", or "Day 3" of a plan without dates. */
export function useDayName() {
  const { t, language } = useLocalization();
  return (plan: Pick<MealPlanDocument, 'startDate'>, dayIndex: number) => {
    const date = dateForDayIndex(plan, dayIndex);
    const day = { weekday: 'long', day: 'numeric', month: 'long' } as const;
    return date ? calendarDayText(date, language, day) : t('Day {day}', { day: dayIndex + 1 });
  };
}
