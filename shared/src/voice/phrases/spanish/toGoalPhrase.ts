import { fold } from '../../../text/tokenize.ts';
import { withDigits } from './toEnglishPhrase.ts';

const MEASURES: Readonly<Record<string, string>> = {
  estrella: 'stars',
  estrellas: 'stars',
  hora: 'h',
  horas: 'h',
  minuto: 'min',
  minutos: 'min',
  desmarca: 'uncheck',
  desmarcar: 'uncheck',
};

/**
 * What is said in Spanish of a goal, with the English words for how much and how well. The goal keeps the name that the
 * person gave it. Nothing when there is no such word.
 */
export function toGoalPhrase(heard: string): string | undefined {
  const words = withDigits(fold(heard).match(/\d+(?:[.,]\d+)?|\p{L}+/gu) ?? []);
  const said = words.map((word) => (Object.hasOwn(MEASURES, word) ? MEASURES[word] : word)).join(' ');
  const rated = said
    .replace(/\b(\d+) (?:stars y media|y media stars)\b/, '$1.5 stars')
    .replace(/\b(\d+(?:\.\d+)?)(?: stars)? de (5|10)\b/, '$1 out of $2');
  return rated === words.join(' ') ? undefined : rated;
}
