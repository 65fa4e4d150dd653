// Features have a direction: two that import each other are one feature, or hide a third.
import { globSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from './tools.ts';

const TESTS = /\.(test|bench)\.ts$|\/testing\//;
const FEATURE = /^(workspaces\/[^/]+|features\/[^/]+\/[^/]+)\//;
const IMPORTS = /(?:from|import|import\() *'#\/([^']+)'/g;

/** For each feature, the others that it imports and one file that does so. */
const features = new Map<string, Map<string, string>>();

const mobile = join(root, 'mobile');
for (const file of globSync('{features/*/*,workspaces/*}/**/*.{ts,tsx}', { cwd: mobile })) {
  const feature = FEATURE.exec(file)?.[1];
  if (!feature || TESTS.test(file)) continue;
  const others = features.get(feature) ?? new Map<string, string>();
  features.set(feature, others);
  for (const [, path = ''] of readFileSync(join(mobile, file), 'utf8').matchAll(IMPORTS)) {
    const other = FEATURE.exec(path)?.[1];
    if (other && other !== feature) others.set(other, file);
  }
}

const done = new Set<string>();

function follow(feature: string, way: string[]) {
  for (const [other, file] of features.get(feature) ?? []) {
    const start = way.indexOf(other);
    if (start >= 0) {
      process.exitCode = 1;
      console.log(`${[...way.slice(start), other].join(' → ')}: mobile/${file} closes the circle.`);
    } else if (!done.has(other)) follow(other, [...way, other]);
  }
  done.add(feature);
}
for (const feature of features.keys()) if (!done.has(feature)) follow(feature, [feature]);
