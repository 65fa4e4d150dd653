// Writes the emoji that the app ships as drawings.
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import emoji from '@iconify-json/noto/icons.json' with { type: 'json' };
import { root } from '../../scripts/tools.ts';
import { NOTO_NAMES } from './notoNames.table.ts';

const drawings: Readonly<Record<string, { body: string } | undefined>> = emoji.icons;
const lines = NOTO_NAMES.map((name) => {
  const body = drawings[name]?.body;
  if (!body) throw new Error(`The emoji have no "${name}".`);
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${emoji.width} ${emoji.height}">${body}</svg>`;
  return `  '${name}':\n    '${svg}',`;
});

writeFileSync(
  join(root, 'mobile/components/emoji/notoIcons.table.ts'),
  `// Written by content/emoji/writeNotoIcons.ts.

/** Emoji as SVG documents, by their names. */
export const NOTO_ICONS = {
${lines.join('\n')}
} as const;
`,
);
