import { ICON_SETS, iconPath } from '@corvanta/shared/src/goals/goalIcons';
import { readFile } from 'node:fs/promises';
import type { ServerModule } from '../../context.ts';
import { Refusal } from '../refusal.ts';

interface IconSet {
  prefix: string;
  width?: number;
  height?: number;
  icons: Record<string, { body: string; width?: number; height?: number }>;
}

const sets = new Map<string, Promise<IconSet>>();

/** Read when first asked for: together they are many megabytes. */
function readSet(prefix: string): Promise<IconSet> {
  const known = sets.get(prefix);
  if (known) return known;
  const file = import.meta.resolve(`@iconify-json/${prefix}/icons.json`);
  const reading = readFile(new URL(file), 'utf8').then((text) => JSON.parse(text) as IconSet);
  sets.set(prefix, reading);
  return reading;
}

const isKnown = (prefix: string) => ICON_SETS.some((known) => known === prefix);

/** Plays the public search for icons that phones ask themselves. It needs no token, like the real one. */
export const icons: ServerModule = {
  routes: (api) => {
    api.get('/content/icons/search', async (request) => {
      const { query = '', prefixes = '', limit } = request.query as Record<string, string | undefined>;
      const words = query
        .toLowerCase()
        .split(/[\s-]+/)
        .filter(Boolean);
      const wanted = await Promise.all(prefixes.split(',').filter(isKnown).map(readSet));
      const found = wanted.map(({ prefix, icons: set }) =>
        Object.keys(set)
          .filter((name) => words.length > 0 && words.every((word) => name.includes(word)))
          .sort((a, b) => a.length - b.length)
          .map((name) => `${prefix}:${name}`),
      );
      // Each set comes to its turn, so that the first doesn't fill the answer.
      const most = Math.max(0, ...found.map((names) => names.length));
      const mixed = Array.from({ length: most }, (_, place) => found.flatMap((names) => names[place] ?? []));
      return { icons: mixed.flat().slice(0, Number(limit) || 64) };
    });

    api.get('/content/icons/:prefix/:file', async (request, reply) => {
      const { prefix, file } = request.params as { prefix: string; file: string };
      const { color } = request.query as { color?: string };
      const name = file.replace(/\.svg$/, '');
      const set = isKnown(prefix) && iconPath(`${prefix}:${name}`) ? await readSet(prefix) : null;
      const icon = set?.icons[name];
      if (!set || !icon) throw new Refusal(404, 'There is no such icon.', 'unknown_icon');
      const [width, height] = [icon.width ?? set.width ?? 24, icon.height ?? set.height ?? 24];
      const ink = /^#[0-9a-f]{6}$/i.test(color ?? '') ? color : '#888888';
      void reply.type('image/svg+xml').header('Cache-Control', 'public, max-age=86400');
      return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" color="${ink}">${icon.body}</svg>`;
    });
  },
};
