import { AMOUNT, CHANGES, INSTEAD, LOWERED, SCHEME } from './changeWeights.ts';
import { OF_EACH_DAY } from './weekWords.ts';

/** What may stand beside a change without asking for work of its own. */
const BESIDE_CHANGE =
  /^(?:please|favor|for|during|durante|leave|leaving|deja(?:mos|ndo)?|between|rounds?|entre|medio|vueltas?|rondas?|more|m[aá]s|go|up|drop|down|reduce|cut|usa|pon|keep|maintain|mant[eé]n|deload|descarga|week|del|al?|lower|take|off|by|baja|reduce|do|use|increase|move|sube|haz|pasa|on|from|then|every|single|each|per|every|everything|all|main|big|exercises?|lifts?|sets?|series?|weights?|loads?|light|lighter|heavier|easy|easier|only|just|same|of|on|in|with|at|to|the|and|por|cada|tod[ao]s?|ejercicios?|pesos?|cargas?|suave|ligero|s[oó]lo|mism[ao]s?|con|de|el|las?|los|en|y)$/iu;
/** "… on the squats", "… to the first exercise of each day" */
const ON_SOME =
  /\s(?:on|to|for|in|of(?=\s+the\s)|en|a(?=\s+l[ao]s?\s)|al|para)\s+(?!.*\b(?:failure|fallo|time|tiempo|reserve|reserva|total|weeks?|semanas?)(?!\p{L}))\p{L}[^\d,;:+]{2,60}$/iu;
/** Of "5 sets of squats instead of 3" the squats are known. */
const OF_SOME = /\s(?:of|de)\s+\p{L}[^\d,;:+]{2,40}$/iu;

const withoutChanges = (text: string, changes: readonly RegExp[]) =>
  changes.reduce((left, change) => left.replace(change, ' '), text);

const saysNoMore = (text: string): boolean =>
  (text.match(/[\p{L}\d]+/gu) ?? []).every((word) => BESIDE_CHANGE.test(word));

/** "4 sets", "2 sets each, 10% less weight" and "one more set on squats" are said of sets that are there. */
export function saysOnlyChange(said: string, isEasier = false): boolean {
  const plain = said.replaceAll(INSTEAD, '').replace(/[\s.]+$/, '');
  const text = plain.replace(plain === said.replace(/[\s.]+$/, '') ? ON_SOME : OF_SOME, '');
  const amount = AMOUNT.exec(text);
  const [, before, , , after] = amount ?? [];
  const changes: RegExp[] = [...CHANGES];
  // "Deload 3x5 @ 60%"
  if (isEasier) changes.push(SCHEME);
  if (isEasier || (before ?? after) || LOWERED.test(text.slice(0, amount?.index))) changes.push(AMOUNT);
  const left = withoutChanges(text, changes);
  return left !== text && saysNoMore(left);
}

/** Of "+5 kg (deadlift +10 kg)" and "one more set on squats" what is said of single exercises, and of all others. */
export function partChange(text: string): { others: string; named: { name: string; said: string }[] } {
  const plain = text.replaceAll(INSTEAD, '');
  const named = plain.split(/[,;()]|\b(?:but|pero)\b/i).flatMap((said) => {
    const left = withoutChanges(said, [...CHANGES, AMOUNT]);
    if (left === said || saysNoMore(left)) return [];
    const [some = left] = ON_SOME.exec(said.replace(/[\s.]+$/, '')) ?? [];
    const name = some.replace(OF_EACH_DAY, '').replaceAll(NO_NAME, ' ').replaceAll(/\s+/g, ' ').trim();
    return name ? { name, said } : [];
  });
  return { others: named.reduce((left, { said }) => left.replace(said, ''), plain), named };
}

const NO_NAME =
  /(?<!\p{L})(?:same|as|like|igual|lo|mismo|que|but|pero|with|con|at|al?|to|on|for|of|do|haz|please|the|la|el|las|los|en|para|de|weights?|pesos?(?!\s+muerto)|all|every|each|everything|todos?|todo|raise|heavier|week|semana|\d+|[^\p{L}\s])(?!\p{L})/giu;
