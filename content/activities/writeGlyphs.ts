// Writes the glyphs of activities that the app draws.
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import symbols from '@iconify-json/material-symbols/icons.json' with { type: 'json' };
import { root } from '../../scripts/tools.ts';
import { GPS_ACTIVITIES, HIDDEN_ROWS, TIMED_ACTIVITIES } from '../../shared/src/activity/activities.table.ts';

const icons: Readonly<Record<string, { body: string } | undefined>> = symbols.icons;
const drawings = new Set(
  [...GPS_ACTIVITIES, ...TIMED_ACTIVITIES, ...HIDDEN_ROWS].map(([, , , name]) => name),
);
const lines = [...drawings].toSorted().map((name) => {
  const [, path] = /^<path fill="currentColor" d="([^"]+)"\/>$/.exec(icons[name]?.body ?? '') ?? [];
  if (!path) throw new Error(`The icon set has no "${name}" of one path.`);
  return `  '${name}': '${path}',`;
});

writeFileSync(
  join(root, 'shared/src/activity/activityGlyphs.table.ts'),
  `// Written by content/activities/writeGlyphs.ts.

/** The outline of each glyph, in a box of 24 by 24. */
export const ACTIVITY_GLYPHS: Readonly<Record<string, string | undefined>> = {
${lines.join('\n')}
};
`,
);
