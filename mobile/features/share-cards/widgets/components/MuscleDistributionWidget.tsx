import {
  getMuscleGroupUsageFromMuscleData,
  muscleGroupLabel,
} from '@corvanta/shared/src/body/muscles/muscleGroups';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MuscleUsageRadar } from '#/components/stats/MuscleUsageRadar';
import { MIN_RADAR_AXES } from '../radarAxes';
import { useVaviCard } from '../VaviCardContext';
import { textOption, type WidgetProps } from './WidgetProps';

const ACCENT = '#FFBF00';
const INKS = {
  onDark: {
    gridColor: 'rgba(255,255,255,0.6)',
    labelColor: '#FFFFFF',
    valueColor: '#FFFFFF',
    haloColor: 'rgba(0,0,0,0.45)',
  },
  onLight: {
    gridColor: 'rgba(0,0,0,0.55)',
    labelColor: '#111111',
    valueColor: '#111111',
    haloColor: 'rgba(255,255,255,0.55)',
  },
};
/** On every screen, letters have the same share of it. */
const DRAWN_WIDTH = 300;
/** More than these can't be told apart. */
const MOST_AXES = 8;

/** What a name adds in brackets finds no room beside the radar. */
const withoutBrackets = (name: string) => name.replace(/ \(.*\)$/, '');

/** How the workout's work spreads over the body. */
export function MuscleDistributionWidget({ config }: WidgetProps) {
  const { workout, t } = useVaviCard();
  const [width, setWidth] = useState(0);
  const groups = getMuscleGroupUsageFromMuscleData(workout.muscleUsage ?? []).slice(0, MOST_AXES);
  if (groups.length < MIN_RADAR_AXES) return null;
  const counts = Object.fromEntries(
    groups.map(({ muscleGroup, share }) => [withoutBrackets(t(muscleGroupLabel(muscleGroup))), share]),
  );
  return (
    <View style={styles.fill} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {width > 0 && (
        <MuscleUsageRadar
          counts={counts}
          width={DRAWN_WIDTH}
          shownWidth={width}
          displayMode="percent"
          showDots={false}
          bold
          showEmptyState={false}
          accentColor={textOption(config['accentColor'], ACCENT)}
          {...INKS[config['lightBackground'] ? 'onLight' : 'onDark']}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, justifyContent: 'center' } });
