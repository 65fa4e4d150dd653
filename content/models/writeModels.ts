// Makes the models of comparisons: `node content/models/writeModels.ts` writes those that the app ships, and those that
// it downloads with a table of them.
import { createHash } from 'node:crypto';
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../../scripts/tools.ts';
import { DOWNLOADED_MODELS } from './downloadedModels.ts';
import { SHIPPED_MODELS } from './shippedModels.ts';
import { toGlb } from './toGlb.ts';

const APP = join(root, 'mobile/components/comparison-models');

for (const [name, parts] of Object.entries(SHIPPED_MODELS))
  writeFileSync(join(APP, `files/${name}.glb`), toGlb(parts));

const rows = Object.entries(DOWNLOADED_MODELS).map(([name, parts]) => {
  const file = toGlb(parts);
  writeFileSync(join(root, `content/media/models/${name}.glb`), file);
  const md5 = createHash('md5').update(file).digest('hex');
  return `  ${name}: { md5: '${md5}', bytes: ${file.length} },`;
});
writeFileSync(
  join(APP, 'downloadedModels.table.ts'),
  `// Written by content/models/writeModels.ts.
export const DOWNLOADED_MODELS: Readonly<Record<string, { md5: string; bytes: number }>> = {
${rows.join('\n')}
};
`,
);
