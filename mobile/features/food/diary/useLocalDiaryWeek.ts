import { diaryWeek, type DiaryWeekDay } from '@corvanta/shared/src/food/nutrition/diary/diaryWeek';
import { weekDatesOf } from '@corvanta/shared/src/utils/weekStartIso';
import { useMemo } from 'react';
import { useToday } from '#/hooks/useToday';
import { useWeekStartsOn } from '#/hooks/useWeekStartsOn';
import { useLocalDiaryRange } from './useLocalDiary';

/** The seven days of the week that holds a day, with what was eaten on each. */
export function useLocalDiaryWeek(day: string, selected = day): DiaryWeekDay[] {
  const weekStart = useWeekStartsOn();
  const today = useToday();
  const [firstDay = day] = weekDatesOf(day, weekStart);
  const days = useMemo(() => weekDatesOf(firstDay, weekStart), [firstDay, weekStart]);
  const entries = useLocalDiaryRange(firstDay, days.at(-1) ?? firstDay);
  return useMemo(() => diaryWeek(days, entries, { today, selected }), [days, entries, today, selected]);
}
