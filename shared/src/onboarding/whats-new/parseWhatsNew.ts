import {
  attributeOf,
  byLine,
  type MarkdownSection,
  type Parsed,
  type ParseIssue,
  splitSections,
} from './markdownSections.ts';
import { releaseKeyFor } from './releaseKeys.ts';

export interface WhatsNewItem {
  title: string;
  body: string;
  /** An Ionicons name. */
  icon: string;
  /** A path of the app. */
  link: string | null;
  /** What the link is called. */
  action: string | null;
}

/** One of the things that a release is about. */
export interface WhatsNewFeature extends WhatsNewItem {
  tint: string | null;
  /** Below the folder of the app's pictures. */
  image: string | null;
}

export interface WhatsNewList {
  title: string;
  items: WhatsNewItem[];
}

export interface WhatsNewDocument {
  release: string;
  title: string;
  /** "ready" lets everybody see it. */
  status: string;
  features: WhatsNewFeature[];
  alsoNew: WhatsNewList | null;
}

export const MAX_ALSO_NEW_ITEMS = 8;

/** The heading of the small things, in each language that has news. */
const ALSO_NEW = ['Also new', 'También es nuevo'];
const FALLBACK_ICON = 'sparkles';
const ICON = /^[a-z0-9]+(-[a-z0-9]+)*$/;
const TINT = /^#[0-9a-f]{6}$/i;

type Block = Omit<MarkdownSection, 'items'>;

const readIcon = (name: string | null) => (name && ICON.test(name) ? name : FALLBACK_ICON);
const readLink = (path: string | null) => (path?.startsWith('/') ? path : null);

const readItem = (block: Block): WhatsNewItem => ({
  title: block.title,
  body: block.body,
  icon: readIcon(attributeOf(block, 'icon')),
  link: readLink(attributeOf(block, 'link')),
  action: attributeOf(block, 'action'),
});

function checkItem(block: Block, errors: ParseIssue[]) {
  const { title, body, line, attributes } = block;
  const icon = attributeOf(block, 'icon');
  const add = (at: number, message: string) => errors.push({ line: at, message });
  const lineOf = (name: string) => attributes.get(name)?.line ?? line;
  if (!title) add(line, 'An item needs a title after "### ".');
  if (!body) add(line, `"${title}" has no description.`);
  if (!icon) add(line, `"${title}" needs an "icon:" (an Ionicons name).`);
  else if (!ICON.test(icon)) add(lineOf('icon'), `"${icon}" is not an Ionicons name.`);
  return { add, lineOf };
}

function checkLink(block: Block, { add, lineOf }: ReturnType<typeof checkItem>) {
  const link = attributeOf(block, 'link');
  if (link && !readLink(link))
    add(lineOf('link'), 'link must be an app path starting with "/", like /workout.');
}

/** Reads the plain rows below the headlines. */
export function parseMore(section: MarkdownSection, errors: ParseIssue[]): WhatsNewList | null {
  const { title, body, line, attributes, items } = section;
  if (body) {
    errors.push({ line, message: `Text under "${title}" before its first "### " item is never shown.` });
  }
  for (const [name, at] of attributes) {
    errors.push({ line: at.line, message: `"${name}:" belongs on each "### " item, not on the list.` });
  }
  const extra = items[MAX_ALSO_NEW_ITEMS];
  if (extra) errors.push({ line: extra.line, message: `Keep "${title}" to ${MAX_ALSO_NEW_ITEMS} items.` });
  for (const item of items) {
    const check = checkItem(item, errors);
    for (const name of ['tint', 'image']) {
      if (!item.attributes.has(name)) continue;
      check.add(check.lineOf(name), `"${name}:" is for headline features; "Also new" items are plain rows.`);
    }
    checkLink(item, check);
  }
  const kept = items.filter((item) => item.title && item.body).slice(0, MAX_ALSO_NEW_ITEMS);
  return kept.length === 0 ? null : { title, items: kept.map(readItem) };
}

/** Reads the news of a release. Its author gets all that is wrong with it, and readers what can be used. */
export function parseWhatsNew(markdown: string): Parsed<WhatsNewDocument> {
  const { head, sections, errors } = splitSections(markdown);
  const release = releaseKeyFor(attributeOf(head, 'release'));
  if (!release) errors.push({ line: 1, message: 'Name the release, like "release: 1.4".' });
  const list = sections.find(({ title }) => ALSO_NEW.includes(title));
  const alsoNew = list ? parseMore(list, errors) : null;
  const headlines = sections.filter((section) => section !== list);
  for (const section of headlines) {
    const check = checkItem(section, errors);
    const tint = attributeOf(section, 'tint');
    if (tint && !TINT.test(tint)) check.add(check.lineOf('tint'), `"${tint}" is not a colour like #3B9DF5.`);
    checkLink(section, check);
  }
  const features = headlines
    .filter(({ title, body }) => title && body)
    .map((section): WhatsNewFeature => {
      const tint = attributeOf(section, 'tint');
      return {
        ...readItem(section),
        tint: tint && TINT.test(tint) ? tint : null,
        image: attributeOf(section, 'image'),
      };
    });
  const isUsable = release !== null && (features.length > 0 || alsoNew !== null);
  const status = attributeOf(head, 'status') ?? '';
  return {
    value: isUsable ? { release, title: head.title, status, features, alsoNew } : null,
    errors: errors.toSorted(byLine),
  };
}
