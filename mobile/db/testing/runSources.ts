// Lets Node run the app's sources as they stand: `node --import …/runSources.ts script.ts`.
import { existsSync } from 'node:fs';
import { registerHooks } from 'node:module';
import { fileURLToPath } from 'node:url';

const MOBILE = new URL('../../', import.meta.url);
// As in unit tests, the test form of a platform module comes first.
const ENDINGS = ['.node.ts', '.web.ts', '.ts'];

registerHooks({
  resolve(specifier, context, next) {
    const isOurs = specifier.startsWith('#/') || specifier.startsWith('.');
    if (!isOurs || specifier.endsWith('.ts')) return next(specifier, context);
    const base = specifier.startsWith('#/')
      ? new URL(specifier.slice(2), MOBILE).href
      : new URL(specifier, context.parentURL).href;
    const ending = ENDINGS.find((candidate) => existsSync(fileURLToPath(base + candidate)));
    return next(ending ? base + ending : specifier, context);
  },
});
