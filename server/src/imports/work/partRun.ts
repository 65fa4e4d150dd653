import type { Mark } from '../marks/tags.ts';
import type { Reading } from '../values/Reading.ts';
import { listNumbers } from '../values/numbers.ts';

/** "First 20k easy, last 8k at marathon pace" and "los 14 primeros suaves y los 4 últimos fuertes" */
const PORTION =
  /(?<!\p{L})(?:(?:(?:the|los|las)\s+)?(?:first|last|final|middle|next|then|primer[oa]s|[uú]ltim[oa]s|luego|despu[eé]s)\s+(\d+(?:[.,]\d+)?)|(?:los|las)\s+(\d+(?:[.,]\d+)?)\s+(?:primer[oa]s|[uú]ltim[oa]s))(?![\d:]|\s*(?:we?e?ks?|semanas?|days?|d[ií]as?|sets?|series|reps?|times|rounds?)(?!\p{L}))(?:\s*(?:km?s?|miles?|mi|min(?:ute|uto)?s?|['’])(?!\p{L}))?/giu;
const FIRST = /first|primer/i;
const JOINING = /^[\s,.:;()-]+|[\s,.;()-]+(?:(?:and|y|but|pero)\s*)?$/giu;

const RANGE =
  /(?<!\p{L})(?:del?|from|kms?)\s+\d{1,2}\s*(?:al?|to|[-–])\s*\d{1,2}\s+(?:a|at|en|@|easy|suaves?)(?!\p{L})/iu;

const PART = String.raw`(?:(?:the\s+)?(?:first|last|next|final|then)\s+)?(\d{1,3})\s*(?:min\p{L}*|km?|miles?|['’])?\s+((?:[^\d,;+]|\d{1,2}:[0-5]\d)+)`;
/** "90 min: 30 easy, 30 steady, 30 easy" and "8 miles: 2 easy, 4 @ 7:10, last 2 easy" */
const LISTED = new RegExp(String.raw`^\s*[:=–-]\s*(${PART}(?:[,;+]\s*${PART})+)$`, 'iu');

const WARM_UP = /^(?:warm|calent|calient)/iu;

function partListed(text: string, whole: Mark): Mark[] {
  const [, list = ''] = LISTED.exec(text.slice(whole.end)) ?? [];
  const start = text.length - list.length;
  const items = [...list.matchAll(new RegExp(PART, 'giu'))];
  const unit = whole.text.replace(/^\D*[\d.,]+/, '') || (whole.tag === 'time' ? ' min' : '');
  const isAll = items.reduce((sum, [, amount]) => sum + Number(amount), 0) === listNumbers(whole.text)[0];
  if (!isAll || items.length < 2 || /h/i.test(unit)) return [];
  return items.flatMap(({ 0: all, 1: amount = '', 2: how = '', index }): Mark[] => {
    const [from, end] = [start + index, start + index + all.length];
    const behind = end - how.length;
    const said = how.trim().replace(/^(?:@|at|a)\s+(?=\d)/iu, '');
    return [
      { tag: whole.tag, text: `${amount}${unit}`, start: from, end: behind },
      { tag: WARM_UP.test(said) ? 'kind' : 'note', text: said, start: behind, end },
    ];
  });
}

/** "28k. First 20k easy, last 8k at marathon pace" are two parts, and what doesn't make up the whole is said of it. */
export function partRun(text: string, said: readonly Mark[], { isInMiles }: Reading): readonly Mark[] {
  const [whole, ...others] = said.filter(({ tag }) => tag === 'distance' || tag === 'time');
  const listed = whole ? partListed(text, whole) : [];
  if (whole && listed.length > 0) return [...said.filter(({ end }) => end <= whole.start), ...listed];
  // "10 km, from 1 to 4 at 6:00, from 5 to 8 at 5:40"
  const ranges =
    whole?.tag === 'distance' && !said.some(({ tag }) => tag === 'sets')
      ? RANGE.exec(text.slice(whole.end))
      : undefined;
  if (whole && ranges) {
    const start = whole.end + ranges.index;
    return [
      ...said.filter(({ end }) => end <= start),
      { tag: 'note', text: text.slice(start).trim(), start, end: text.length },
    ];
  }
  const portions = [...text.matchAll(PORTION)].filter(({ index }) => whole && index >= whole.end);
  const [first] = portions;
  const isOfRun =
    whole &&
    first &&
    FIRST.test(first[0]) &&
    !said.some(({ tag }) => tag === 'sets' || tag === 'reps' || tag === 'rounds') &&
    others.every(({ start }) => start >= first.index);
  if (!isOfRun) return said;
  const before = said.filter(({ end }) => end <= first.index);
  const amounts = portions.map(([, one, other]) => listNumbers(one ?? other ?? '')[0] ?? 0);
  const sum = amounts.reduce((all, one) => all + one, 0);
  const toNote = (start: number, end: number): Mark[] => {
    const words = text.slice(start, end).replaceAll(JOINING, '');
    return words ? [{ tag: 'note', text: words, start, end }] : [];
  };
  if (portions.length < 2 || sum !== listNumbers(whole.text)[0]) {
    const left = toNote(first.index, text.length);
    return [...before, ...left];
  }
  const unit =
    whole.tag === 'time'
      ? 'min'
      : /mi/i.test(whole.text) || (isInMiles && !/k/i.test(whole.text))
        ? 'miles'
        : 'km';
  return [
    ...before.filter((mark) => mark !== whole),
    ...portions.flatMap(({ 0: words, index }, at): Mark[] => {
      const end = index + words.length;
      const way: Mark = { tag: whole.tag, text: `${amounts[at]} ${unit}`, start: index, end };
      return [way, ...toNote(end, portions[at + 1]?.index ?? text.length)];
    }),
  ];
}
