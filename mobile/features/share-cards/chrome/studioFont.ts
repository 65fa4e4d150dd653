import { toFontFamily } from '#/platform/fonts/toFontFamily';

export const STUDIO_FONT = {
  label: toFontFamily('Inter-SemiBold'),
  strong: toFontFamily('Inter-Bold'),
  heavy: toFontFamily('Inter-ExtraBold'),
} as const;
