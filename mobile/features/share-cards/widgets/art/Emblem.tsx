import { ACTIVITY_GLYPHS } from '@corvanta/shared/src/activity/activityGlyphs.table';
import { activityGlyphName } from '@corvanta/shared/src/activity/activityTypes';
import { getActivity } from '@corvanta/shared/src/activity/catalogue';
import { toOutline } from '@corvanta/shared/src/activity/geo/toOutline';
import { Path } from 'react-native-svg';
import { useVaviCard } from '../VaviCardContext';
import type { DrawingProps } from './DrawingProps';
import { Art } from './Art';

/** The outline of what was done, in a box of 24 by 24. */
export function useSportGlyph(): string {
  const { activity } = useVaviCard();
  const name = activity
    ? activityGlyphName(activity.activityType, activity.activityId)
    : 'traditional_strength_training';
  return ACTIVITY_GLYPHS[getActivity(name)?.assetName ?? ''] ?? ACTIVITY_GLYPHS['accessibility-new'] ?? '';
}

/** The way as the `d` of a path, or null where there is none. */
export function useWay(width: number, height: number, room: number): string | null {
  const points = toOutline(useVaviCard().activity?.routePolyline, { width, height, room });
  return points.length > 1 ? `M${points.map(({ x, y }) => `${x} ${y}`).join('L')}` : null;
}

/** The way alone. A card without one has nothing here. */
export function Way(props: DrawingProps) {
  const { rect, stroke, strokeWidth = 10 } = props.layer;
  const way = useWay(rect.width, rect.height, strokeWidth);
  if (!way) return null;
  return (
    <Art {...props}>
      <Path
        d={way}
        fill="none"
        stroke={stroke}
        strokeWidth={strokeWidth}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Art>
  );
}

/** What a look shows where there is no photo: the way, or else the sport's sign. */
export function Emblem(props: DrawingProps) {
  const { rect, stroke, fill } = props.layer;
  const hasWay = useWay(rect.width, rect.height, 1) !== null;
  const glyph = useSportGlyph();
  const size = Math.min(rect.width, rect.height) / 24;
  if (hasWay) return <Way {...props} />;
  return (
    <Art {...props}>
      <Path
        d={glyph}
        fill={fill === 'none' ? stroke : fill}
        transform={`translate(${rect.width / 2 - 12 * size} ${rect.height / 2 - 12 * size}) scale(${size})`}
      />
    </Art>
  );
}
