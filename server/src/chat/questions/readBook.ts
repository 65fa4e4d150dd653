import { globSync, readFileSync } from 'node:fs';

/** What the assistant says in one language, and how people ask for it. */
export interface Told {
  question: string;
  answer: string;
  /** For whoever had better not lose weight, eat less or take anything. */
  careful?: string;
  /** What they may want next, in words that the assistant understands. */
  offer?: string;
  ways: readonly string[];
}

export interface Entry {
  name: string;
  /** The address of a page that helps. */
  page?: string;
  /** Whoever seems to need this reads of it first, and then the answer. */
  care?: string;
  en: Told;
  es: Told;
}

let book: ReadonlyMap<string, Entry> | undefined;

/** The entries of all areas, by name. */
export const readBook = () =>
  (book ??= new Map(
    globSync(`${import.meta.dirname}/*.txt`)
      .toSorted()
      .flatMap((file) => readFileSync(file, 'utf8').split(/^# /m).slice(1))
      .map((text) => toEntry(text.trim()))
      .map((entry) => [entry.name, entry]),
  ));

function toEntry(text: string): Entry {
  const name = text.split('\n', 1).join();
  const { page, care } = readLines(text);
  const [, en, es] = text.split(/^(?:en|es): /m);
  if (!en || !es) throw new Error(`“${name}” needs a part in English and one in Spanish.`);
  return { name, ...(page && { page }), ...(care && { care }), en: toTold(en), es: toTold(es) };
}

function toTold(text: string): Told {
  const [question = '', ...lines] = text.split('\n').filter(Boolean);
  const { answer, careful, offer } = readLines(text);
  if (!answer) throw new Error(`“${question}” has no answer.`);
  const ways = lines.filter((line) => !KEYED.test(line));
  return { question, answer, ...(careful && { careful }), ...(offer && { offer }), ways };
}

const KEYED = /^(page|care|answer|careful|offer): (.*)$/m;
const readLines = (text: string): Partial<Record<string, string>> =>
  Object.fromEntries([...text.matchAll(new RegExp(KEYED, 'gm'))].map(([, key, said]) => [key, said]));
