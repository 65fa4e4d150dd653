/*
 * Sets the weeks of the example program next to each other, each bar measured against the fullest
 * week. Week 4 has 2 sessions and the peak is 4, so its ratio is 0.5. The caption says "eight
 * weeks" in words and must be changed along with the table.
 */
import { StyleSheet, View } from 'react-native';
import { Separator } from '#/components/rows/Separator';
import { Text } from '#/components/type/Text';
import { Panel } from '../../page-kit/Panel';
import { ArcBar } from './ArcBar';
import { EXAMPLE_PROGRAM, PEAK_SESSIONS } from './exampleProgram.table';

/** A program's weeks side by side. */
export const ProgramArc = () => (
  <Panel>
    <View style={styles.bars}>
      {EXAMPLE_PROGRAM.weeks.map(({ number, sessions, isLight = false }, index) => (
        <ArcBar
          key={number}
          index={index}
          ratio={sessions / PEAK_SESSIONS}
          sessions={sessions}
          weekNumber={number}
          isLight={isLight}
        />
      ))}
    </View>
    <Separator />
    <Text variant="caption" color="textTertiary">
      Sessions in each of eight weeks. The pale ones are lighter.
    </Text>
  </Panel>
);

/**
 * Bars end on a common base line, whatever their height.
 */
const styles = StyleSheet.create({
  bars: { height: 150, flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
});
