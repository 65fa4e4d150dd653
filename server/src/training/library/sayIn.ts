import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import type { Speaker } from '../../localization/speakerFor.ts';
import { SPANISH_LINES } from './spanishLines.table.ts';

/** Gives the same with its texts in another language. */
export type Say = <Told>(told: Told) => Told;

export const sayIn = (language: Speaker['language']): Say => (language === 'es' ? inSpanish : (told) => told);

/** A heading or an item of a list begins with a sign. */
const LINE = /^(# |- )?(.*)$/gm;

function inSpanish<Told>(told: Told): Told;
function inSpanish(told: unknown): unknown {
  if (typeof told === 'string')
    return told.replace(LINE, (_line, sign = '', text: string) => `${sign}${SPANISH_LINES[text] ?? text}`);
  if (Array.isArray(told)) return told.map((one) => inSpanish(one));
  // What a program's day holds depends on its week.
  if (typeof told === 'function') return (...asked: unknown[]) => inSpanish(told(...asked) as unknown);
  if (!isRecord(told)) return told;
  return Object.fromEntries(Object.entries(told).map(([key, value]) => [key, inSpanish(value)]));
}
