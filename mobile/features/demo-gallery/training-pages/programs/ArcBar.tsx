/*
 * Draws one week as a column: the session count on top, the bar, and the week's number below. The
 * caller gives the height as a ratio, and the animated style comes last in the list so that it can
 * override the rest.
 */
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Text } from '#/components/type/Text';
import { readAs } from '#/platform/accessibility/readAs';
import { usePageAccent } from '../../page-kit/pageAccent';
import { useSectionGrowth } from '../../page-kit/useSectionGrowth';
import { EXAMPLE_PROGRAM } from './exampleProgram.table';

interface ArcBarProps {
  index: number;
  /** Of the fullest week. */
  ratio: number;
  /**
   * Shown and read aloud as it is; it has no say in the height, so it must agree with ratio.
   */
  sessions: number;
  weekNumber: number;
  isLight: boolean;
}

/** One week of a program, as high as it has sessions. */
export function ArcBar({ index, ratio, sessions, weekNumber, isLight }: ArcBarProps) {
  const { accent } = usePageAccent();
  // The count comes from the example program, so these bars are tied to that table. Index starts
  // at 0, while the week numbers start at 1.
  const grown = useSectionGrowth({ index, count: EXAMPLE_PROGRAM.weeks.length, axis: 'y' });
  return (
    <View
      {...readAs(`Week ${weekNumber}: ${sessions} sessions${isLight ? ', a lighter week' : ''}`)}
      style={styles.week}
    >
      <Text variant="labelSmall">{sessions}</Text>
      <Animated.View
        style={[
          styles.bar,
          { height: ratio * BAR_HEIGHT, backgroundColor: isLight ? colorWithOpacity(accent, 0.4) : accent },
          grown,
        ]}
      />
      <Text variant="caption" color="textTertiary">
        {weekNumber}
      </Text>
    </View>
  );
}

/**
 * Read when a bar renders, by which time the module has run, so it may stand below the component.
 * A week of 4 sessions out of 4 is 106 high, one of 2 is 53.
 */
const BAR_HEIGHT = 106;

const styles = StyleSheet.create({
  week: { flex: 1, alignItems: 'center', gap: 4 },
  bar: { alignSelf: 'stretch', borderRadius: 6, transformOrigin: 'bottom' },
});
