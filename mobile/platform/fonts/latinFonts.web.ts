import InterRegular from '@fontsource/inter/files/inter-latin-400-normal.woff2';
import InterSemiBold from '@fontsource/inter/files/inter-latin-600-normal.woff2';
import InterBold from '@fontsource/inter/files/inter-latin-700-normal.woff2';
import InterExtraBold from '@fontsource/inter/files/inter-latin-800-normal.woff2';

/** Enough for most texts, in 24 KB each; a whole file has 340. */
export const LATIN_FILES: Record<string, string | number> = {
  'Inter-Regular': InterRegular,
  'Inter-SemiBold': InterSemiBold,
  'Inter-Bold': InterBold,
  'Inter-ExtraBold': InterExtraBold,
};
