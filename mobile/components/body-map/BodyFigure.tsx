import { colorWithOpacity } from '@corvanta/shared/src/colour/colorWithOpacity';
import { BODY_OUTLINES } from '@corvanta/shared/src/muscles/bodyOutlines.table';
import { type BodySide, findLitParts, type MuscleMapRow } from '@corvanta/shared/src/muscles/bodyParts';
import { FEMININE_OUTLINES } from '@corvanta/shared/src/muscles/feminineOutlines.table';
import Svg, { Path } from 'react-native-svg';
import { useThemeColors } from '../theme/useMobileTheme';

interface BodyFigureProps {
  side: BodySide;
  isFeminine: boolean;
  muscles: readonly MuscleMapRow[];
  height: number;
  /** Without it the body is as wide as it is drawn. */
  width?: number | undefined;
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

/** One side of a body, with muscles in colour. */
export function BodyFigure({
  side,
  isFeminine,
  muscles,
  height,
  width = height * RATIO,
  bodyColor,
}: BodyFigureProps) {
  const { border } = useThemeColors();
  const { outlines, viewBox } = FIGURES[isFeminine ? 'feminine' : 'masculine'][side];
  const lit = findLitParts(muscles, side);
  const most = Math.max(1, ...muscles.map(({ targetPercentage }) => targetPercentage ?? 0));
  const fillOf = ({ fillColor, isPrimary, targetPercentage }: MuscleMapRow) =>
    colorWithOpacity(
      fillColor ?? (isPrimary ? PRIMARY : SECONDARY),
      LEAST_STRENGTH + (1 - LEAST_STRENGTH) * ((targetPercentage ?? most) / most),
    );
  return (
    <Svg width={width} height={height} viewBox={viewBox}>
      {Object.entries(outlines).map(([part, outline]) => {
        const row = lit.get(part);
        return <Path key={part} d={outline} fill={row ? fillOf(row) : (bodyColor ?? border)} />;
      })}
    </Svg>
  );
}
