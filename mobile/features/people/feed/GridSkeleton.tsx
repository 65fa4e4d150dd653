import { type GridMetrics, tileFrame } from '@corvanta/shared/src/people/squads/squadTiles';
import { View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useLocalization } from '#/lib/localization/useLocalization';
import { drawingOf } from '#/platform/accessibility/drawingOf';

const ICONS = [
  { col: 2, row: 2 },
  { col: 3, row: 2 },
  { col: 2, row: 3 },
  { col: 3, row: 3 },
];

/** Stands where the squads will be. */
export function GridSkeleton({ metrics }: { metrics: GridMetrics }) {
  const { t } = useLocalization();
  const { skeleton } = useThemeColors();
  const { cellWidth, cellHeight, iconSize, iconTop, iconRadius, widgetRadius } = metrics;
  const block = { position: 'absolute', backgroundColor: skeleton, opacity: 0.55 } as const;
  const place = ({ x, y, width, height }: ReturnType<typeof tileFrame>) => ({
    left: x,
    top: y,
    width,
    height,
  });
  return (
    <View {...drawingOf(t('Loading squads'))} style={{ height: 4 * cellHeight + 12 }}>
      <View
        style={[
          block,
          place(tileFrame({ size: 'medium' }, { col: 0, row: 0 }, metrics)),
          { borderRadius: widgetRadius },
        ]}
      />
      <View
        style={[
          block,
          place(tileFrame({ size: 'small' }, { col: 0, row: 2 }, metrics)),
          { borderRadius: widgetRadius },
        ]}
      />
      {ICONS.map((cell) => {
        const { x, y } = tileFrame({ size: 'icon' }, cell, metrics);
        const left = x + (cellWidth - iconSize) / 2;
        return (
          <View
            key={`${cell.col}${cell.row}`}
            style={[
              block,
              { left, top: y + iconTop, width: iconSize, height: iconSize, borderRadius: iconRadius },
            ]}
          />
        );
      })}
    </View>
  );
}
