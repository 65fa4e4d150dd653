import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';

/** The colours of what stands over a map. They are the same in every theme, since a map's own colours vary. */
export const MAP_CHROME = {
  ink: '#ffffff',
  inkMuted: colorWithOpacity('#ffffff', 0.88),
  glass: colorWithOpacity('#080a0e', 0.72),
  glassSolid: colorWithOpacity('#080a0e', 0.92),
  glassBorder: colorWithOpacity('#ffffff', 0.14),
};
