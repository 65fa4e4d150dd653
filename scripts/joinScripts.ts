import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** A script that several screens share, and the numbers of the screens that need it. */
type Part = { names: string[]; bytes: number; screens: Set<number> };

/** Fetched at nearly every start, one after the other: none of them may wait for what only a later one needs. */
const FOR_NEW_PEOPLE = ['SignInScreen', 'WelcomeScreen', 'OnboardingScreen'];
const START = [...FOR_NEW_PEOPLE, 'signedInParts', 'TrainScreen', 'openWorkoutCode', 'laterParts'];

/** What a browser reads on a slow line in the time that one more request takes. */
const REQUEST_BYTES = 10_000;

/**
 * Tells browsers to compile all of a script's functions while it arrives, in place of each when it is first called. What
 * somebody opens then shows sooner, and what is read before the first screen would show later.
 */
const COMPILE_WHOLE = '//# allFunctionsCalledOnLoad\n';

const EXPORTED = '_expo/static/js/web';
const SHARED = /^__shared-.*\.js$/;
const LIST = /\["\/_expo\/[^\]]*\]/g;

/**
 * Metro writes a script for each set of screens that share a module, which makes hundreds. On a slow line each of them
 * takes half a second, however small it is. This joins those that are mostly needed together. It also shortens their
 * names and the way to them, since every screen has a list of both.
 */
export function joinScripts(folder: string, scripts: string) {
  const at = join(folder, EXPORTED);
  const texts = new Map(
    readdirSync(at)
      .filter((name) => name.endsWith('.js'))
      .toSorted()
      .map((name) => [name, readFileSync(join(at, name), 'utf8')]),
  );
  // Others take modules out of the same scripts, and need more or less with them.
  const first = [...texts].find(([name]) => name.startsWith('startApp-'))?.[1] ?? '';
  const lists = readLists([first, ...texts.values()]);
  const toNeeds = (screen: string) => new Set(lists.find(([name]) => name?.startsWith(`${screen}-`)));
  const start = START.map(toNeeds);
  const parts = joinParts([...texts], lists, start);

  // A script's name must change with the names in it, since browsers keep it for good.
  const grouping = parts.map(({ names }) => names.join()).join('\n');
  const toHash = (name: string) =>
    createHash('sha256').update(grouping).update(name).digest('hex').slice(0, 12);
  const newNames = new Map<string, string>();
  for (const name of texts.keys()) newNames.set(name, name.replace(/[0-9a-f]{32}(?=\.js$)/, toHash(name)));
  for (const { names } of parts) for (const name of names) newNames.set(name, `${toHash(names.join())}.js`);

  const rename = (text: string) =>
    text
      .replaceAll(`/${EXPORTED}/`, `/${scripts}/`)
      .replaceAll(/[\w-]+-[0-9a-f]{32}\.js/g, (name) => newNames.get(name) ?? name)
      .replaceAll(LIST, (list) => JSON.stringify([...new Set(JSON.parse(list) as string[])]));
  const joined = Map.groupBy(texts, ([name]) => newNames.get(name) ?? name);
  rmSync(at, { recursive: true });
  const beforeFirstScreen = ['startApp', ...FOR_NEW_PEOPLE].map(toNeeds);
  for (const [name, members] of joined) {
    const isNeededBy = (needs: Set<string>) => members.some(([member]) => needs.has(member));
    const isCompiledWhole = start.some(isNeededBy) && !beforeFirstScreen.some(isNeededBy);
    const text = rename(members.map(([, script]) => script).join('\n'));
    writeFileSync(join(folder, scripts, name), isCompiledWhole ? COMPILE_WHOLE + text : text);
  }
  const page = join(folder, 'index.html');
  writeFileSync(page, rename(readFileSync(page, 'utf8')));
}

/** The scripts that each screen needs, with the screen's own at the beginning. */
function readLists(texts: Iterable<string>) {
  const lists = [...texts].flatMap((text) => text.match(LIST) ?? []);
  return [...new Set(lists)].map((list) =>
    (JSON.parse(list) as string[]).map((path) => path.replace(`/${EXPORTED}/`, '')),
  );
}

function joinParts(texts: [name: string, text: string][], lists: string[][], start: Set<string>[]): Part[] {
  const shared = texts.filter(([name]) => SHARED.test(name));
  const atStart = Map.groupBy(shared, ([name]) => start.map((needs) => Number(needs.has(name))).join(''));
  const toPart = (members: typeof shared): Part => ({
    names: members.map(([name]) => name),
    bytes: members.reduce((sum, [, text]) => sum + text.length, 0),
    screens: new Set(
      lists.flatMap((list, screen) => (members.some(([name]) => list.includes(name)) ? [screen] : [])),
    ),
  });
  // Whoever is known here fetches nothing for new people, and mustn't read all of it for the little that a screen shares.
  const isKept = (needs: string) => needs.includes('1', FOR_NEW_PEOPLE.length);
  return [...atStart].flatMap(([needs, members]) =>
    isKept(needs) ? [toPart(members)] : joinWherePaying(members.map((one) => toPart([one]))),
  );
}

/** Joins parts where that spares screens more time for requests than it has them read in vain. */
function joinWherePaying(parts: Part[]): Part[] {
  const joined: Part[] = [];
  for (const part of parts.toSorted((one, other) => other.screens.size - one.screens.size)) {
    const gains = joined.map((other) => gainOfJoining(part, other));
    const best = Math.max(0, ...gains);
    const mate = best > 0 && joined[gains.indexOf(best)];
    if (!mate) joined.push(part);
    else {
      mate.names.push(...part.names);
      mate.bytes += part.bytes;
      for (const screen of part.screens) mate.screens.add(screen);
    }
  }
  return joined;
}

function gainOfJoining(one: Part, other: Part) {
  const both = one.screens.intersection(other.screens).size;
  return (
    REQUEST_BYTES * both - one.bytes * (other.screens.size - both) - other.bytes * (one.screens.size - both)
  );
}
