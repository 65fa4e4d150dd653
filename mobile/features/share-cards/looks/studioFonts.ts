import { WIDGET_FONT_SETS } from '@corvanta/shared/src/share-cards/widgets/widgetFonts.table';

/** The faces that only looks are written in. */
const LOOK_FONTS = ['CV-LibreCaslonText', 'CV-Silkscreen'];

/** All display fonts that a card can show. Themes have more of them, which are large. */
export const STUDIO_FONTS: readonly string[] = [
  ...new Set([...Object.values(WIDGET_FONT_SETS).flat(), ...LOOK_FONTS]),
].filter((family) => !family.startsWith('Inter-'));
