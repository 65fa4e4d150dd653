import { StyleSheet, View } from 'react-native';

interface DiceIntensityBarsProps {
  difficulty: { bars: number; color: string };
  height: number;
  /** The colour of bars that aren't lit. */
  idle: string;
}

const HEIGHTS = [0.42, 0.71, 1];

/** How hard a pack is: up to three bars. */
export function DiceIntensityBars({ difficulty: { bars, color }, height, idle }: DiceIntensityBarsProps) {
  const width = Math.round(height * 0.27);
  return (
    <View aria-hidden style={[styles.bars, { height, gap: Math.max(2, Math.round(width * 0.45)) }]}>
      {HEIGHTS.map((share, index) => (
        <View
          key={share}
          style={{
            width,
            height: Math.round(height * share),
            borderRadius: width / 3,
            borderCurve: 'continuous',
            backgroundColor: index < bars ? color : idle,
            opacity: index < bars ? 1 : 0.22,
          }}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ bars: { flexDirection: 'row', alignItems: 'flex-end' } });
