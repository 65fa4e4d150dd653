import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProgressRing } from '../feedback/ProgressRing';
import { ChipRow } from '../inputs/ChipRow';
import { MacroBar } from '../stats/MacroBar';
import { RouteGlyph } from '../stats/RouteGlyph';
import { ShareBar } from '../stats/ShareBar';
import { StatBarRow } from '../stats/StatBarRow';
import { StatBars } from '../stats/StatBars';
import { StatBarsLegend } from '../stats/StatBarsLegend';
import { StatsSection } from '../stats/StatsSection';
import { useThemeColors } from '../theme/useMobileTheme';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';

const KCALS = [2100, 1950, null, 2400, 2250, 600, 1800, 2050, 2300, 1900, 2150, 2000];
const LINES = [
  { key: 'plan', value: 2150, label: 'Your plan' },
  { key: 'burnt', value: 2380, label: 'What you burn', dotted: true },
];

function Charts() {
  const { success, warning, info } = useThemeColors();
  const [selected, setSelected] = useState(-1);
  return (
    <StatsSection title="Calories" line={KCALS[selected] ? `${KCALS[selected]} kcal` : 'Press a bar.'}>
      <StatBars
        bars={KCALS.map((value, index) => ({
          key: String(index),
          value,
          color: value && value > 2200 ? warning : success,
          muted: value === 600,
          label: `Mar ${index + 1}`,
          accessibilityLabel: `March ${index + 1}`,
        }))}
        lines={LINES}
        selected={selected}
        onSelect={setSelected}
      />
      <StatBarsLegend items={LINES} />
      <ShareBar
        segments={[
          { key: 'protein', share: 22, color: success },
          { key: 'carbs', share: 46, color: warning },
          { key: 'fat', share: 32, color: info },
        ]}
      />
      <StatBarRow
        icon={<Icon name="sunny-outline" size={16} />}
        label="Breakfast"
        share={0.4}
        value="450 kcal"
        color={success}
      />
      <StatBarRow label="Something with a long name" share={1} value="1,120 kcal" color={success} />
    </StatsSection>
  );
}

function Rings() {
  const { success, warning } = useThemeColors();
  return (
    <View style={styles.rings}>
      <ProgressRing size={38} stroke={3} progress={0.82} color={success}>
        <Text variant="labelSmall">82</Text>
      </ProgressRing>
      <ProgressRing size={38} stroke={3} progress={0.4} color={warning}>
        <Text variant="labelSmall">40</Text>
      </ProgressRing>
      <ProgressRing size={140} progress={0.65}>
        <Text variant="numberLarge">65</Text>
      </ProgressRing>
    </View>
  );
}

const styles = StyleSheet.create({
  widgets: { gap: spacing.lg },
  rings: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
});

const MUSCLES = ['Chest', 'Back', 'Legs'];

function Widgets() {
  const { success, info, warning } = useThemeColors();
  const [muscle, setMuscle] = useState('Back');
  return (
    <View style={styles.widgets}>
      <MacroBar label="Protein" value={92} goal={140} unit="g" color={success} />
      <MacroBar label="Fat" value={80} goal={0} unit="g" color={info} />
      <ChipRow chips={MUSCLES} accent={success} />
      <ChipRow
        chips={MUSCLES}
        accent={info}
        selected={muscle}
        onSelect={setMuscle}
        counts={{ Chest: 4, Legs: 0 }}
      />
      <View style={styles.rings}>
        <RouteGlyph width={66} height={46} color={success} />
        <RouteGlyph width={66} height={46} color={warning} variant={1} />
        <RouteGlyph width={66} height={46} color={info} variant={2} />
      </View>
    </View>
  );
}

export const STATS = { Charts, Rings, Widgets };
