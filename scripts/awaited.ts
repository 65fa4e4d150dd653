// Leaves out of knip's report what waits for a later feature: `awaited` in knip.json names it.
import { readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import type { Preprocessor } from 'knip';
import { root } from './tools.ts';

const KINDS = ['files', 'exports', 'types', 'dependencies', 'devDependencies'] as const;

const readPackages = () =>
  ['.', 'mobile', 'server', 'shared'].flatMap((workspace) => {
    const text = readFileSync(join(root, workspace, 'package.json'), 'utf8');
    const { dependencies, devDependencies } = JSON.parse(text) as Record<string, object | undefined>;
    return Object.keys({ ...dependencies, ...devDependencies });
  });

const forgetNames = (names: Set<string>, text: string) => {
  for (const name of names) if (text.includes(name)) names.delete(name);
};

const leaveOutAwaited: Preprocessor = (report) => {
  const { awaited }: { awaited: string[] } = JSON.parse(report.preprocessorOptions);
  const packages = new Set(readPackages());
  // What only tests use is seen by the run without them, and a package by the one with them.
  const unseen = new Set(awaited.filter((name) => packages.has(name) !== report.isProduction));
  for (const kind of KINDS) {
    for (const found of Object.values(report.issues[kind])) {
      for (const [symbol, { filePath }] of Object.entries(found)) {
        const name = kind === 'files' ? basename(filePath) : symbol;
        // Of a file that nothing uses, the exports aren't told.
        if (kind === 'files') forgetNames(unseen, readFileSync(filePath, 'utf8'));
        if (!awaited.includes(name)) continue;
        unseen.delete(name);
        delete found[symbol];
        report.counters[kind] -= 1;
      }
    }
  }
  if (unseen.size > 0) console.log(`Awaited no longer, take it out of knip.json: ${[...unseen].join(', ')}`);
  return report;
};
// oxlint-disable-next-line import/no-default-export -- knip asks for it
export default leaveOutAwaited;
