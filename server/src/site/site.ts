import { readFileSync } from 'node:fs';
import type { FastifyInstance } from 'fastify';
import { type Speaker, speakerFor, speakerOf } from '../localization/speakerFor.ts';
import { toHtml } from './toHtml.ts';

const ROOT = new URL('../../../', import.meta.url);
const read = (path: string) => readFileSync(new URL(path, ROOT), 'utf8');

const written = (name: string) => (language: Speaker['language']) =>
  read(`content/site/${name}${language === 'en' ? '' : `.${language}`}.md`);

/** The pages of the public site, by their address. */
const PAGES: Readonly<Record<string, (language: Speaker['language']) => string>> = {
  '/help': written('help'),
  '/coaching': written('coaching'),
  '/download': written('download'),
  '/terms': written('terms'),
  '/privacy': written('privacy'),
  '/licences': () => `${read('content/LICENSES.md')}\n\n## Programs\n\n${listPackages()}`,
};

/** All libraries that come with the app or run on its server, by the lock file. */
function listPackages(): string {
  const { packages } = JSON.parse(read('package-lock.json')) as {
    packages: Record<string, { version?: string; license?: string; dev?: boolean; link?: boolean }>;
  };
  const lines = Object.entries(packages).flatMap(([path, { version, license, dev, link }]) => {
    const [, name] = /.*node_modules\/(.+)$/.exec(path) ?? [];
    return name && !dev && !link ? `| ${name} | ${version ?? ''} | ${license ?? 'see the package'} |` : [];
  });
  return ['| Library | Version | Licence |', '| --- | --- | --- |', ...new Set(lines)].join('\n');
}

const STYLE = `
  :root { color-scheme: light dark; }
  body { font: 16px/1.6 Inter, system-ui, sans-serif; max-width: 40rem; margin: 0 auto; padding: 1.25rem 1.25rem 4rem; overflow-wrap: break-word; }
  h1 { font-size: 1.75rem; line-height: 1.25; } h2 { font-size: 1.15rem; margin-top: 2rem; }
  table { border-collapse: collapse; width: 100%; font-size: 0.85rem; }
  th, td { text-align: start; vertical-align: top; padding: 0.4rem 0.5rem 0.4rem 0; border-bottom: 1px solid #8884; }
  nav a { margin-inline-end: 1rem; }`;

const drawNavigation = ({ t }: Speaker) =>
  `<nav><a href="/help">${t('Help')}</a><a href="/terms">${t('Terms')}</a><a href="/privacy">${t('Privacy')}</a><a href="/licences">${t('Licences')}</a></nav>`;

/** Serves them beside the app, which has a title and a way back of its own (`?hideNavigation=1`) and may
 * speak another language than the browser (`&language=es-MX`). */
export function serveSite(server: FastifyInstance) {
  for (const [address, write] of Object.entries(PAGES)) {
    server.get(address, (request, reply) => {
      const { language, ...query } = request.query as Record<string, unknown>;
      const speaker = typeof language === 'string' ? speakerFor(language) : speakerOf(request);
      const isInApp = 'hideNavigation' in query;
      const body = toHtml(write(speaker.language));
      const [, title = 'Corvanta'] = /<h1>(.*?)<\/h1>/.exec(body) ?? [];
      return reply.type('text/html; charset=utf-8').send(`<!doctype html>
<html lang="${speaker.language}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title} · Corvanta</title><style>${STYLE}</style></head>
<body>${isInApp ? body.replace(/<h1>.*?<\/h1>/, '') : drawNavigation(speaker) + body}</body></html>`);
    });
  }
}
