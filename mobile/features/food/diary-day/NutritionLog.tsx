import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { addDaysYmd, toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDockedRowTop } from '#/components/docked/useDockedRowTop';
import { DragDeleteZone } from '#/components/drag-delete/DragDeleteZone';
import { useDragDeleteZone } from '#/components/drag-delete/useDragDeleteZone';
import { ensureNutritionRestored } from '#/features/food/diary/nutritionRestore';
import { useLocalDiaryEntries, useLocalDiaryEntriesState } from '#/features/food/diary/useLocalDiary';
import { useLocalDiaryWeek } from '#/features/food/diary/useLocalDiaryWeek';
import { useLocalActiveTargetState } from '#/features/food/diary/useLocalNutrition';
import { useNutritionRestoreStatus } from '#/features/food/diary/useNutritionRestoreStatus';
import { FastingTimerPill } from '#/features/food/meal-tray/FastingTimerPill';
import { LogFoodCta } from '#/features/food/meal-tray/LogFoodCta';
import { MealTrayBar } from '#/features/food/meal-tray/MealTrayBar';
import { MealTraySheet } from '#/features/food/meal-tray/MealTraySheet';
import { usePhotoScans } from '#/features/food/meal-tray/photoScans';
import { warmBrandIndex } from '#/features/food/restaurants/useBrandIndex';
import { useToday } from '#/hooks/useToday';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { requestAddFood } from '#/shell/requests/addFood';
import { useVoiceScreen } from '#/shell/requests/voiceScreen';
import { DiaryDay } from './DiaryDay';
import { DiarySyncState } from './DiarySyncState';
import { useEntryChanges } from './meals/useEntryChanges';
import { PlanOffer } from './PlanOffer';
import { useTilePreferences } from './tiles/useTilePreferences';
import { useDiaryDay } from './useDiaryDay';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** The person's own diary, which they change. */
export function NutritionLog({ accent }: { accent: string }) {
  const navigation = useRootStackNavigation();
  const [day, setDay] = useDiaryDay();
  const [isDragging, setDragging] = useState(false);
  const { entries, ready } = useLocalDiaryEntriesState(day);
  const dayBefore = useLocalDiaryEntries(addDaysYmd(day, -1));
  const { target, ready: hasTarget } = useLocalActiveTargetState();
  const restoreStatus = useNutritionRestoreStatus();
  const scans = usePhotoScans();
  const bin = useDragDeleteZone();
  useEffect(() => scheduleIdleTask(() => void warmBrandIndex()).cancel, []);
  useVoiceScreen({ dockBottom: useDockedRowTop(true) });
  const { move, remove, copy } = useEntryChanges();
  const add = useCallback(
    (mealSlot?: MealSlotEnum) => requestAddFood({ date: day, ...(mealSlot && { mealSlot }) }),
    [day],
  );
  const open = useCallback(
    ({ diaryEntryId }: DiaryEntry) => navigation.navigate('NutritionEntryDetail', { diaryEntryId }),
    [navigation],
  );
  const changes = useMemo(
    () => ({
      bin,
      scans,
      dayBefore,
      onAdd: add,
      onRepeat: (eaten: readonly DiaryEntry[]) => copy(eaten, day),
      onMove: move,
      onDelete: remove,
      onDragActiveChange: setDragging,
    }),
    [add, bin, copy, day, dayBefore, move, remove, scans],
  );
  return (
    <View style={styles.fill}>
      <WorkspaceScroll wide>
        <DiaryDay
          day={day}
          today={useToday()}
          onSelectDay={setDay}
          accent={accent}
          entries={ready && hasTarget ? entries : undefined}
          week={useLocalDiaryWeek(day)}
          target={target}
          onOpen={open}
          changes={changes}
          tiles={useTilePreferences()}
          besideToday={target?.fastingEnabled && <FastingTimerPill accent={accent} />}
          belowSums={
            <>
              <DiarySyncState
                status={restoreStatus}
                onRetry={() => void ensureNutritionRestored(toLocalYmd()).catch(reportUnexpected)}
              />
              <MealTrayBar />
            </>
          }
          // Below the meals, so that none moves when it comes.
          belowMeals={<PlanOffer accent={accent} />}
        />
      </WorkspaceScroll>
      {!isDragging && <LogFoodCta onPress={() => add()} />}
      <DragDeleteZone zone={bin} />
      <MealTraySheet />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
