// The engine of phones lacks some of the language. The app loads this before everything else, so that no other code has
// to know. What an engine has and does rightly stays its own.

type Compare = (a: unknown, b: unknown) => number;
type MatchAll = (this: string, pattern: string | RegExp) => Iterable<RegExpExecArray>;

const add = (kind: object, name: string, value: unknown) =>
  Object.defineProperty(kind, name, { value, configurable: true, writable: true });

if (!('toSorted' in Array.prototype))
  add(Array.prototype, 'toSorted', function (this: ArrayLike<unknown>, compare?: Compare) {
    return Array.from(this).sort(compare);
  });

const typedArrays = Object.getPrototypeOf(Uint8Array.prototype) as object;
if (!('toSorted' in typedArrays))
  add(typedArrays, 'toSorted', function (this: Uint8Array, compare?: Compare) {
    return this.slice().sort(compare);
  });

const [letter] = 'a'.matchAll(/(?<name>a)/g);
if (!letter?.groups) {
  const matchAll = Reflect.get(String.prototype, 'matchAll') as MatchAll;
  add(String.prototype, 'matchAll', function (this: string, pattern: string | RegExp) {
    const matches = matchAll.call(this, pattern); // throws for a pattern without the flag `g`
    const finder = new RegExp(pattern, typeof pattern === 'string' ? 'g' : pattern.flags);
    return withGroups(matches, String(this), finder);
  });
}

/** Only `exec` tells what the named groups of a pattern have found. */
function* withGroups(matches: Iterable<RegExpExecArray>, text: string, finder: RegExp) {
  for (const match of matches) {
    finder.lastIndex = match.index;
    yield finder.exec(text) ?? match;
  }
}
