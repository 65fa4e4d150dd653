// Writes the one brand mark that the app draws beside Ziv's. The package is the server's.
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../../scripts/tools.ts';

const set = JSON.parse(readFileSync(join(root, 'node_modules/@iconify-json/logos/icons.json'), 'utf8')) as {
  icons: Record<string, { body: string } | undefined>;
};
const mark = /^<path fill="(#\w+)" d="([^"]+)"\/>$/.exec(set.icons['claude-icon']?.body ?? '');
if (!mark) throw new Error('The icon set has no such mark of one path.');
const [, color = '', path = ''] = mark;

writeFileSync(
  join(root, 'mobile/components/brand/claudeMark.table.ts'),
  `// Written by content/ziv/writeClaudeMark.ts.

/** In a box of 256 by 257. */
export const CLAUDE_MARK = {
  color: '${color.toUpperCase()}',
  path: '${path}',
};
`,
);
