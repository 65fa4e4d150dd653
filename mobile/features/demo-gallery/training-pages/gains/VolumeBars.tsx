/*
 * Draws ten weeks of volume as bars, with the figure and note of the selected one above them. The
 * selected index is the one piece of state: a press sets it, and the next render changes the
 * figure, the bar's colour and the accessibility state together. Heights are relative to the
 * highest week.
 */
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { PressableScale } from '#/components/press/PressableScale';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { usePageAccent } from '../../page-kit/pageAccent';
import { Panel } from '../../page-kit/Panel';
import { VOLUME_UNIT, VOLUME_WEEKS } from './volumeWeeks.table';

/**
 * Worked out once, as the table doesn't change while the app runs.
 */
const PEAK = Math.max(...VOLUME_WEEKS.map(({ volume }) => volume));
/**
 * Without it, the holiday week with a volume of 0 would have no bar to see.
 */
const LEAST_HEIGHT = 6;
/**
 * The height of the highest week. Week 1 gets 128 × 9200 / 11,650, about 101.
 */
const MOST_HEIGHT = 128;

const formatVolume = (volume: number) => `${wholeText(volume)} ${VOLUME_UNIT}`;

/** What was lifted in each of ten weeks. A press on one tells its figure. */
export function VolumeBars() {
  const { accent } = usePageAccent();
  // Begins with the latest week, so there is a figure to read before the first press.
  const [selectedIndex, setSelectedIndex] = useState(VOLUME_WEEKS.length - 1);
  const selected = VOLUME_WEEKS[selectedIndex];
  // An index without a week shows no figure. A week without a note leaves no stray full stop: week
  // 5 reads "Week 5", week 4 "Week 4. A lighter week, as planned."
  return (
    <Panel>
      {selected && (
        <LiveRegion>
          <Text variant="numberLarge">{formatVolume(selected.volume)}</Text>
          <Text variant="bodySmall" color="textSecondary">
            {[selected.readout, selected.note].filter(Boolean).join('. ')}
          </Text>
        </LiveRegion>
      )}
      <View style={styles.weeks}>
        {VOLUME_WEEKS.map(({ label, readout, volume }, index) => {
          const isSelected = index === selectedIndex;
          return (
            <PressableScale
              key={label}
              accessibilityRole="button"
              accessibilityLabel={`${readout}, ${formatVolume(volume)}`}
              accessibilityState={{ selected: isSelected }}
              haptic="selection"
              scaleTo={1}
              onPress={() => setSelectedIndex(index)}
              style={styles.week}
            >
              <View
                style={[
                  styles.bar,
                  {
                    height: Math.max(LEAST_HEIGHT, (MOST_HEIGHT * volume) / PEAK),
                    backgroundColor: isSelected ? accent : colorWithOpacity(accent, 0.28),
                  },
                ]}
              />
              <Text variant="caption" numberOfLines={1} color={isSelected ? 'text' : 'textTertiary'}>
                {label}
              </Text>
            </PressableScale>
          );
        })}
      </View>
    </Panel>
  );
}

/**
 * The 24 above the highest bar's height are room for the label and its gap. The row stretches each
 * week to its full height, so even the lowest bar has a tall area to press, and flex-end stands
 * the bars on one line.
 */
const styles = StyleSheet.create({
  weeks: { height: MOST_HEIGHT + 24, flexDirection: 'row', gap: spacing.xs },
  week: { flex: 1, justifyContent: 'flex-end', alignItems: 'center', gap: spacing.xs },
  bar: { alignSelf: 'stretch', borderRadius: 6 },
});
