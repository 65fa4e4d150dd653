import { colorWithOpacity } from '@corvanta/shared/src/colour/colorWithOpacity';
import { BODY_OUTLINES } from '@corvanta/shared/src/muscles/bodyOutlines.table';
import { type BodySide, findLitParts, type MuscleMapRow } from '@corvanta/shared/src/muscles/bodyParts';
import { FEMININE_OUTLINES } from '@corvanta/shared/src/muscles/feminineOutlines.table';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useIsFeminineDiagram } from '#/hooks/useIsFeminineDiagram';
import { useThemeColors } from '../theme/useMobileTheme';
import { spacing } from '../type/tokens';

interface MuscleDiagramProps {
  muscles: readonly MuscleMapRow[];
  height: number;
  /** What muscles at rest are drawn in; by default, the theme's lines. */
  bodyColor?: string | undefined;
}

/** Each side's drawing, and the part of it that holds the body. Both bodies are equally tall beside each other. */
const FIGURES: Record<'masculine' | 'feminine', Record<BodySide, Figure>> = {
  masculine: {
    front: { outlines: BODY_OUTLINES.front, viewBox: '70 90 584 1270' },
    back: { outlines: BODY_OUTLINES.back, viewBox: '794 90 584 1270' },
  },
  feminine: {
    front: { outlines: FEMININE_OUTLINES.front, viewBox: '-8 -6 662 1440' },
    back: { outlines: FEMININE_OUTLINES.back, viewBox: '814 -6 662 1440' },
  },
};
const RATIO = 584 / 1270;

interface Figure {
  outlines: Readonly<Record<string, string>>;
  viewBox: string;
}

const PRIMARY = '#ef4444';
const SECONDARY = '#f59e8b';
/** What did little is still to be seen. */
const LEAST_STRENGTH = 0.45;

/** A body from the front and from behind, with what was trained in colour. Names stand beside it. */
export const MuscleDiagram = memo(function MuscleDiagram({ muscles, height, bodyColor }: MuscleDiagramProps) {
  const { border } = useThemeColors();
  const figure = FIGURES[useIsFeminineDiagram() ? 'feminine' : 'masculine'];
  const most = Math.max(1, ...muscles.map(({ targetPercentage }) => targetPercentage ?? 0));
  const fillOf = ({ fillColor, isPrimary, targetPercentage }: MuscleMapRow) =>
    colorWithOpacity(
      fillColor ?? (isPrimary ? PRIMARY : SECONDARY),
      LEAST_STRENGTH + (1 - LEAST_STRENGTH) * ((targetPercentage ?? most) / most),
    );
  return (
    <View aria-hidden style={styles.sides}>
      {(['front', 'back'] as const).map((side) => {
        const { outlines, viewBox } = figure[side];
        const lit = findLitParts(muscles, side);
        return (
          <Svg key={side} width={height * RATIO} height={height} viewBox={viewBox}>
            {Object.entries(outlines).map(([part, outline]) => {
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
