/*
 * Draws the start of the example program as rows of seven squares, one row a week. The session
 * count of a week picks its days from DAYS, and the row's position decides whether they are done.
 * It is hidden from screen readers.
 */
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { StyleSheet, View } from 'react-native';
import { StaggeredFadeIn } from '#/components/feedback/StaggeredFadeIn';
import { Icon } from '#/components/type/Icon';
import { usePageAccent } from '../../page-kit/pageAccent';
import { EXAMPLE_PROGRAM } from './exampleProgram.table';

/**
 * The first four weeks have 3, 3, 4 and 2 sessions, so each pattern in DAYS is seen.
 */
const WEEKS_SHOWN = 4;
/**
 * Compared with the position from 0, so weeks 1 and 2 are done: six filled squares.
 */
const WEEKS_DONE = 2;
/** On which days of a week so many sessions are done: there is a day between those that can have one. */
const DAYS: Readonly<Record<number, readonly number[]>> = { 2: [1, 4], 3: [0, 2, 4], 4: [0, 1, 3, 4] };

/** The first weeks of a program as a calendar, two of them done. */
export function ProgramHero() {
  const { accent } = usePageAccent();
  return (
    <View aria-hidden style={styles.weeks}>
      {EXAMPLE_PROGRAM.weeks.slice(0, WEEKS_SHOWN).map(({ number, sessions }, week) => (
        <StaggeredFadeIn key={number} index={week} perItemDelay={80}>
          <View style={styles.week}>
            {[0, 1, 2, 3, 4, 5, 6].map((day) => {
              // A count without an entry in DAYS gives a row with no sessions instead of an error.
              const isSession = DAYS[sessions]?.includes(day) ?? false;
              const isDone = isSession && week < WEEKS_DONE;
              // Three looks come of this: a faint outline for a day off, a full outline for a
              // session to come, and a filled square with a tick for one that is done.
              return (
                <View
                  key={day}
                  style={[
                    styles.day,
                    { borderColor: colorWithOpacity(accent, isSession ? 1 : 0.25) },
                    isDone && { backgroundColor: accent },
                  ]}
                >
                  {isDone && <Icon name="checkmark" size={18} color="#171717" />}
                </View>
              );
            })}
          </View>
        </StaggeredFadeIn>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  weeks: { gap: 8 },
  week: { flexDirection: 'row', gap: 8 },
  day: {
    width: 36,
    height: 36,
    borderRadius: 10,
    borderWidth: 1.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
