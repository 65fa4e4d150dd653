import { colorWithOpacity } from '@corvanta/shared/src/colour/colorWithOpacity';
import { BODY_OUTLINES } from '@corvanta/shared/src/muscles/bodyOutlines.table';
import { type BodySide, findLitParts, type MuscleMapRow } from '@corvanta/shared/src/muscles/bodyParts';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useThemeColors } from '../theme/useMobileTheme';
import { spacing } from '../type/tokens';

interface MuscleDiagramProps {
  muscles: readonly MuscleMapRow[];
  height: number;
  /** What muscles at rest are drawn in; by default, the theme's lines. */
  bodyColor?: string | undefined;
}

/** The parts of each side's drawing that hold the body, without the room around it. */
const VIEW_BOXES: Record<BodySide, string> = { front: '70 90 584 1270', back: '794 90 584 1270' };
const RATIO = 584 / 1270;

const PRIMARY = '#ef4444';
const SECONDARY = '#f59e8b';
/** What did little is still to be seen. */
const LEAST_STRENGTH = 0.45;

/** A body from the front and from behind, with what was trained in colour. Names stand beside it. */
export const MuscleDiagram = memo(function MuscleDiagram({ muscles, height, bodyColor }: MuscleDiagramProps) {
  const { border } = useThemeColors();
  const most = Math.max(1, ...muscles.map(({ targetPercentage }) => targetPercentage ?? 0));
  const fillOf = ({ fillColor, isPrimary, targetPercentage }: MuscleMapRow) =>
    colorWithOpacity(
      fillColor ?? (isPrimary ? PRIMARY : SECONDARY),
      LEAST_STRENGTH + (1 - LEAST_STRENGTH) * ((targetPercentage ?? most) / most),
    );
  return (
    <View aria-hidden style={styles.sides}>
      {(['front', 'back'] as const).map((side) => {
        const lit = findLitParts(muscles, side);
        return (
          <Svg key={side} width={height * RATIO} height={height} viewBox={VIEW_BOXES[side]}>
            {Object.entries(BODY_OUTLINES[side]).map(([part, outline]) => {
              const row = lit.get(part);
              return <Path key={part} d={outline} fill={row ? fillOf(row) : (bodyColor ?? border)} />;
            })}
          </Svg>
        );
      })}
    </View>
  );
});

const styles = StyleSheet.create({ sides: { flexDirection: 'row', gap: spacing.sm } });
