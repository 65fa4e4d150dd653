/** A word, a number with its unit, or a sign of a line. */
export interface Word {
  text: string;
  start: number;
  end: number;
}

const NUMBER = String.raw`\d+(?:[.,]\d+)?`;
/** "1'30\"", "8-10", "8,8,6", "5/3/1", "4:05" and "12kg" are one word each, and "3x10" and "3xmax" are three. */
const WORD = new RegExp(
  String.raw`\d+(?:,\d+){2,}|\d+['’′]\d+(?:["”″]|'')?|${NUMBER}(?:[-–/:]${NUMBER})*(?:(?![x×])\p{L}{1,4}(?!\p{L})|["”″'’′]|\s?%)?|(?<=\d)[x×](?=\p{L})|\p{L}+|[^\s\p{L}\d]`,
  'giu',
);
/** What only adorns a text. */
const ADORNS = /^(?:\p{Extended_Pictographic}|\u{FE0F}|\u{20E3}|\u{200D}|[*#_`>])$/u;

export const toWords = (line: string): Word[] =>
  [...line.matchAll(WORD)]
    .filter(({ 0: text }) => !ADORNS.test(text))
    .map(({ 0: text, index }) => ({ text, start: index, end: index + text.length }));
