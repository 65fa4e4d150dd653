import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { haptics } from '#/lib/haptics/haptics';
import { BRANCH_BOX, BRANCH_LEAVES, BRANCH_STEM } from './laurelBranch';

interface BranchProps {
  height: number;
  color: string;
  mirrored?: boolean;
}

function Branch({ height, color, mirrored = false }: BranchProps) {
  const { x, y, width, height: boxHeight } = BRANCH_BOX;
  return (
    <View style={mirrored && styles.mirrored}>
      <Svg width={(height * width) / boxHeight} height={height} viewBox={`${x} ${y} ${width} ${boxHeight}`}>
        <Path d={BRANCH_STEM} stroke={color} strokeWidth={2.2} strokeLinecap="round" fill="none" />
        {BRANCH_LEAVES.map((leaf) => (
          <Path key={leaf} d={leaf} fill={color} />
        ))}
      </Svg>
    </View>
  );
}

/** Puts something between two branches. */
export function Laurels({ height, children }: { height: number; children: ReactNode }) {
  const { primary } = useThemeColors();
  return (
    <Pressable accessible={false} tabIndex={-1} onPressIn={haptics.selection} style={styles.pair}>
      <View aria-hidden>
        <Branch height={height} color={primary} />
      </View>
      <View style={styles.middle}>{children}</View>
      <View aria-hidden>
        <Branch height={height} color={primary} mirrored />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  middle: { alignItems: 'center', flexShrink: 1 },
  mirrored: { transform: [{ scaleX: -1 }] },
});
