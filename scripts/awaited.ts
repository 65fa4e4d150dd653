// Leaves out of knip's report what waits for a later feature: `awaited` in knip.json names it.
import { basename } from 'node:path';
import type { Preprocessor } from 'knip';

const KINDS = ['files', 'exports', 'types', 'dependencies', 'devDependencies'] as const;

const leaveOutAwaited: Preprocessor = (report) => {
  const { awaited }: { awaited: string[] } = JSON.parse(report.preprocessorOptions);
  const unseen = new Set(awaited);
  for (const kind of KINDS) {
    for (const found of Object.values(report.issues[kind])) {
      for (const [symbol, { filePath }] of Object.entries(found)) {
        const name = kind === 'files' ? basename(filePath) : symbol;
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
