// Writes which address opens which screen, from the tables in mobile/app/routes. The browser's first script reads addresses
// and must not name the screens' files: the bundler cuts the app apart wherever it finds a screen fetched.
import { existsSync, globSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Route } from '../mobile/app/screens/route.ts';
import { root } from './tools.ts';

type Tables = Record<string, Record<string, Route>>;

const FILE = join(root, 'mobile/app/addresses.generated.ts');

const files = globSync(join(root, 'mobile/app/routes/*.ts')).toSorted();
const modules = (await Promise.all(files.map((file) => import(file)))) as Tables[];
const tables = modules.flatMap((module) => Object.entries(module));

function addressesOf(kind: 'Screens' | 'Tabs') {
  const routes = tables.flatMap(([name, table]) => (name.endsWith(kind) ? Object.entries(table) : []));
  return Object.fromEntries(
    routes.flatMap(([name, { path, alias = [] }]) => (path === undefined ? [] : [[name, { path, alias }]])),
  );
}

const text = `export const tabAddresses = ${JSON.stringify(addressesOf('Tabs'))};
export const screenAddresses = ${JSON.stringify(addressesOf('Screens'))};
`;
// An unchanged file keeps its date, so that nothing is built or checked again for it.
if (!existsSync(FILE) || readFileSync(FILE, 'utf8') !== text) writeFileSync(FILE, text);
