import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root, run } from '../../../scripts/tools.ts';

const PAGE = `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>Kit</title>
    <style>
      html, body, #root { height: 100%; margin: 0; }
      body { overflow: hidden; }
      #root { display: flex; }
    </style>
  </head>
  <body>
    <div id="root"></div>
    <script src="/kit.js"></script>
  </body>
</html>`;

/** Bundles a page on which tests see components apart from the app, by default the whole kit, and gives its folder. */
export async function buildKitPage(
  entryFile = 'components/testing/openKitPage.ts',
  name = 'kit',
): Promise<string> {
  const folder = join(root, '.build', name);
  mkdirSync(folder, { recursive: true });
  await run(
    'expo',
    Object.entries({
      platform: 'web',
      dev: 'false',
      'entry-file': entryFile,
      'bundle-output': join(folder, 'kit.js'),
      'assets-dest': folder,
    }).reduce<string[]>((words, [option, value]) => [...words, `--${option}`, value], ['export:embed']),
    { cwd: join(root, 'mobile'), env: { EXPO_PUBLIC_API_URL: '/api', CI: '1' } },
  );
  writeFileSync(join(folder, 'index.html'), PAGE);
  return folder;
}
