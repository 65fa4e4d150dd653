// Writes the screens' names and addresses, from the tables in mobile/app/routes. The browser's first script reads them and
// must not name the screens' files: the bundler cuts the app apart wherever it finds a screen fetched.
import { existsSync, globSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Route } from '../mobile/app/screens/route.ts';
import { root } from './tools.ts';

type Routes = Record<string, Route>;

const FILE = join(root, 'mobile/app/addresses.generated.ts');

const files = globSync(join(root, 'mobile/app/routes/*.ts')).toSorted();
const modules = (await Promise.all(files.map((file) => import(file)))) as Record<string, Routes>[];
const { mainTabs = {}, ...others } = Object.assign({}, ...modules) as Record<string, Routes>;
const screens: Routes = Object.assign({}, ...Object.values(others));

const addressesOf = (routes: Routes) =>
  Object.fromEntries(
    Object.entries(routes).flatMap(([name, { path, alias = [] }]) => (path ? [[name, { path, alias }]] : [])),
  );

/** The app stops at its start when an address leads to two screens, which no other check sees. */
function requireOneScreenEach(routes: Routes) {
  const owners = new Map<string, string>();
  for (const [name, { path, alias = [] }] of Object.entries(routes)) {
    for (const address of path ? [path, ...alias] : []) {
      const pattern = address.replaceAll(/:\w+/g, ':'); // whatever its parameters are called
      const owner = owners.get(pattern) ?? name;
      if (owner !== name) {
        console.error(
          `The screens ${owner} and ${name} have the same address, "${address}". Give one of them another in mobile/app/routes.`,
        );
        process.exit(1);
      }
      owners.set(pattern, name);
    }
  }
}

requireOneScreenEach({ ...mainTabs, ...screens });

const guestScreens = Object.keys(screens).filter((name) => screens[name]?.isForGuests);

const text = `export const tabAddresses = ${JSON.stringify(addressesOf(mainTabs))};
export const screenAddresses = ${JSON.stringify(addressesOf(screens))};
export const screenNames = ${JSON.stringify(Object.keys(screens))} as const;
export const guestScreenNames = ${JSON.stringify(guestScreens)} as const;
`;
// An unchanged file keeps its date, so that nothing is built or checked again for it.
if (!existsSync(FILE) || readFileSync(FILE, 'utf8') !== text) writeFileSync(FILE, text);
