import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import type { TipTapMark } from '@corvanta/shared/src/text/rich-text/tipTapNode';
import type { TextStyle } from 'react-native';
import type { ThemeColors } from '../theme/themeTypes';
import { spacing } from '../type/tokens';

/** Each weight of the app's font is a family of its own. */
export const BOLD = { fontFamily: 'Inter-Bold', fontWeight: '700' } as const;

const TONES = ['danger', 'warning', 'info', 'success'] as const;

export function markStyle({ type, attrs }: TipTapMark, colors: ThemeColors): TextStyle | undefined {
  switch (type) {
    case 'bold':
      return BOLD;
    case 'italic':
      return { fontStyle: 'italic' };
    case 'underline':
      return { textDecorationLine: 'underline' };
    case 'strike':
      return { textDecorationLine: 'line-through' };
    case 'code':
      return {
        fontFamily: 'monospace',
        backgroundColor: colors.surface,
        color: colors.text,
        paddingHorizontal: spacing.xs,
        borderRadius: 4,
      };
    case 'link':
      return { color: colors.primaryText, textDecorationLine: 'underline' };
    case 'instructionLabel': {
      const tone = colors[TONES.find((known) => known === attrs?.tone) ?? 'primaryText'];
      return { ...BOLD, color: tone, backgroundColor: colorWithOpacity(tone, 0.15) };
    }
    default:
      return undefined;
  }
}
