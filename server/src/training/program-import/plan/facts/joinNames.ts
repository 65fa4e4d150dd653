import type { Mark } from '../../marks/tags.ts';
import type { PlanLine } from '../Fact.ts';
import { areAll } from '../weeks/findMeant.ts';

const LEADS_ON = /\s+(?:and|y)\s*$/iu;
const BUT_NOT =
  /^(?:\W*(?:except|besides|apart\s+from|(?:but\s+)?not|menos|salvo|excepto|(?:pero\s+)?no)|\s*but)\s+(?:(?:for|the|your|los|las|el|la)\s+)*(?!(?:in|on|at|only|just|en)\s)(\p{L}[\p{L}\s-]*)/iu;

const NAMED_BY =
  /(?<!\p{L})(?!(?:the|each|every|this|that|per|one|first|second|third|last|main|same|next|between|after|before|for|with|and|your|all|any)\s)(\p{L}{3,})\s+$/iu;

/** "Everything except the planks" and "3 sets of everything (not the planks)" name those that are meant together. */
export function joinNames(line: PlanLine): PlanLine {
  const marks = line.marks.reduce<Mark[]>((joined, mark) => {
    if (mark.start < (joined.at(-1)?.end ?? 0)) return joined;
    if (mark.tag !== 'of') return [...joined, mark];
    // "For the chair exercise"
    const [, word] = /^(?:exercise|ejercicio)$/iu.test(mark.text)
      ? (NAMED_BY.exec(line.text.slice(0, mark.start)) ?? [])
      : [];
    if (word) return [...joined, { ...mark, text: word }];
    const behind = line.text.slice(mark.end);
    const [found = '', name = ''] = areAll(mark.text) ? (BUT_NOT.exec(behind) ?? []) : [];
    // "Everything except the raises (5 kg)" tells those as well.
    const but = /^\s*[(:,]?\s*\d/.test(behind.slice(found.length)) ? '' : found;
    const text = but ? `everything but ${name}` : mark.text.replace(LEADS_ON, '');
    return [...joined, { ...mark, text, end: mark.end + but.length }];
  }, []);
  return { ...line, marks };
}
