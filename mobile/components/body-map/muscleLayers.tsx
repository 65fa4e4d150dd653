import {
  type ActiveSections,
  findOutlinedSections,
  getSectionOpacity,
  type MuscleMapRow,
} from '@corvanta/shared/src/body/muscles/muscleSections';
import { G, Path } from 'react-native-svg';
import type { SectionGeometry } from './BodyDrawing';

/** Fits a drawn path onto a picture. */
export type PathTransform = (path: string) => string | null | undefined;

const PRIMARY_FILL = '#ef4444';
const SECONDARY_FILL = '#fb923c';
const IDLE_FILL = '#e7e5e4';
const PRIMARY_OUTLINE = '#b91c1c';
const SECONDARY_OUTLINE = '#c2410c';

const fillOf = (row: MuscleMapRow | undefined) =>
  row ? (row.fillColor ?? (row.isPrimary ? PRIMARY_FILL : SECONDARY_FILL)) : IDLE_FILL;

/** The muscles in colour. Over a picture only those that something lights. */
export const renderPaths = (
  geometry: SectionGeometry,
  active: ActiveSections,
  transform?: PathTransform,
  isOverPicture = false,
) =>
  Object.entries(geometry).map(([section, { paths }]) => {
    const row = active.get(section);
    if (isOverPicture && !row) return null;
    const look = { fill: fillOf(row), fillOpacity: getSectionOpacity(row, isOverPicture), stroke: 'none' };
    return (
      <G key={section}>
        {paths.map((path) => (
          <Path key={path} d={transform?.(path) ?? path} {...look} />
        ))}
      </G>
    );
  });

/** Coloured lines around the lit muscles, on white ones that set them off. */
export function renderMuscleOutlines(
  geometry: SectionGeometry,
  active: ActiveSections,
  transform?: PathTransform,
) {
  const lines = findOutlinedSections(Object.keys(geometry), active).flatMap((section) => {
    const row = active.get(section);
    const stroke = row?.outlineColor ?? (row?.isPrimary ? PRIMARY_OUTLINE : SECONDARY_OUTLINE);
    return (geometry[section]?.paths ?? []).map((path) => ({ d: transform?.(path) ?? path, stroke }));
  });
  if (lines.length === 0) return null;
  const look = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
  return (
    <>
      <G>
        {lines.map(({ d }) => (
          <Path key={d} d={d} {...look} stroke="#ffffff" strokeOpacity={0.95} strokeWidth={10} />
        ))}
      </G>
      <G>
        {lines.map(({ d, stroke }) => (
          <Path key={d} d={d} {...look} stroke={stroke} strokeWidth={5} />
        ))}
      </G>
    </>
  );
}

/** Drawn shapes want their press answered with its event. */
export const toSvgPress = (press: () => void) => (event: object) => {
  press();
  return event;
};

/** Unseen, over all the others: tells which section a finger is on. */
export const renderTouchTargets = (
  geometry: SectionGeometry,
  onPress: (section: string) => void,
  transform?: PathTransform,
) =>
  Object.entries(geometry).map(([section, { paths }]) => (
    <G key={section}>
      {paths.map((path) => (
        <Path
          key={path}
          d={transform?.(path) ?? path}
          fill="#ffffff"
          fillOpacity={0.01}
          stroke="none"
          onPress={toSvgPress(() => onPress(section))}
        />
      ))}
    </G>
  ));
