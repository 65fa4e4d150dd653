import { weekStartIso } from '@corvanta/shared/src/utils/weekStartIso';
import { useEffect, useRef, useState } from 'react';
import { FlatList, View } from 'react-native';
import { useShownWidth } from '#/hooks/useShownWidth';
import { useWeekStartsOn } from '#/hooks/useWeekStartsOn';
import { covered } from '#/platform/accessibility/covered';
import { offeredWeeks } from './offeredWeeks';
import { WeekRow, type WeekRowProps } from './WeekRow';

interface WeekDayStripProps extends Omit<WeekRowProps, 'firstDay' | 'disableFuture' | 'shadow'> {
  /** Days after today can't be picked. */
  disableFuture?: boolean | undefined;
  /** How many weeks before and after the current one are offered. */
  weeksBack?: number | undefined;
  weeksForward?: number | undefined;
  /** The selected day floats a little. */
  shadow?: boolean | undefined;
  testID?: string | undefined;
}

/** A strip of week days to pick a day from, a week at a time. */
export function WeekDayStrip({
  weeksBack = 0,
  weeksForward = 0,
  disableFuture = true,
  shadow = true,
  testID,
  ...days
}: WeekDayStripProps) {
  const { today, selectedDate } = days;
  const weekStart = useWeekStartsOn();
  const [width, onLayout] = useShownWidth();
  const weeks = offeredWeeks({ today, weekStart, weeksBack, weeksForward, disableFuture });
  const selectedWeek = weekStartIso(selectedDate, weekStart);
  const page = weeks.indexOf(selectedWeek);
  const row = { ...days, disableFuture, shadow };
  const pages = useRef<FlatList<string>>(null);
  const start = page < 0 ? weeksBack : page;
  const [inSight, setInSight] = useState({ first: start, last: start });
  // A day may also be chosen elsewhere, such as in a calendar. With a new week the pages move, though their number stays.
  useEffect(() => {
    if (page >= 0) pages.current?.scrollToIndex({ index: page });
  }, [page, selectedWeek]);

  if (weeks.length === 1) {
    return (
      <View testID={testID}>
        <WeekRow {...row} firstDay={selectedWeek} />
      </View>
    );
  }
  return (
    <View testID={testID} onLayout={onLayout} style={{ minHeight: 68 }}>
      {width > 0 && (
        <FlatList
          // At another width, or when the weeks have moved on below another page, the old offset would lie in another week.
          key={`${width} ${weeks[0]}`}
          ref={pages}
          horizontal
          pagingEnabled
          data={weeks}
          extraData={{ row, inSight }}
          onScroll={({ nativeEvent }) => setInSight(weeksAt(nativeEvent.contentOffset.x / width))}
          scrollEventThrottle={16}
          keyExtractor={(firstDay) => firstDay}
          getItemLayout={(_data, index) => ({ length: width, offset: width * index, index })}
          initialScrollIndex={start}
          initialNumToRender={1}
          windowSize={3}
          showsHorizontalScrollIndicator={false}
          renderItem={({ item, index }) => (
            <View {...covered(index < inSight.first || index > inSight.last)} style={{ width }}>
              <WeekRow {...row} firstDay={item} />
            </View>
          )}
        />
      )}
    </View>
  );
}

/** While it is moved, the strip shows two weeks. */
const weeksAt = (place: number) => (before: { first: number; last: number }) => {
  const [first, last] = [Math.floor(place + 0.05), Math.ceil(place - 0.05)];
  return before.first === first && before.last === last ? before : { first, last };
};
