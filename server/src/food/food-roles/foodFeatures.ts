import { namesDish } from '../recipes/namesDish.ts';
import { toStem } from '../../understanding/toTokens.ts';
import type { FoodPlace, Sign } from './findFoods.ts';

/** A food that stands beside the one in question. */
const FOOD = '§';
const FARTHEST = 7;
/** No longer sentence says more of a food. */
const FARTHEST_BESIDE = 60;
/** How many words are told with their distance. */
const NEAR = 2;

const isEnd = ({ word }: Sign) => /^[.;!?]$/.test(word);
const isTurn = ({ word }: Sign) => /^(?:[,:()–—-]|but|pero)$/.test(word);
const JOINS = /^(?:[,/&+]|and|or|nor|plus|y|e|o|u|ni)$/;
const SMALL = /^(?:any|the|some|an?|of|el|l[ao]s?|del?|al)$/;

/** Whether nothing but "and the" stands between them. */
function isListed(signs: readonly Sign[], before: FoodPlace, next: FoodPlace): boolean {
  const between = signs.slice(before.to, next.from);
  return (
    between.some(({ word }) => JOINS.test(word)) &&
    between.every(({ word }) => JOINS.test(word) || SMALL.test(word))
  );
}

/** "No nuts, chicken curry" */
const beginsDish = (signs: readonly Sign[], { from, to }: FoodPlace) =>
  namesDish(
    signs
      .slice(from, to + 1)
      .map(({ word }) => word)
      .join(' '),
  );

/** What is said of one food of a list is said of all. */
export function toLists(signs: readonly Sign[], places: readonly FoodPlace[]): FoodPlace[][] {
  const lists: FoodPlace[][] = [];
  for (const place of places) {
    const list = lists.at(-1);
    const before = list?.at(-1);
    if (list && before && isListed(signs, before, place) && !beginsDish(signs, place)) list.push(place);
    else lists.push([place]);
  }
  return lists;
}

/** For each food what it is, what stands before and behind it and its list, and what else is said. */
export function toFoodFeatures(signs: readonly Sign[], places: readonly FoodPlace[]): string[][] {
  const stems = signs.map(({ word }) => toStem(word));
  for (const { from, to } of places) stems.fill(FOOD, from, to);
  const isInside = (at: number) => places.some(({ from, to }) => at > from && at < to);
  const countTo = (is: (sign: Sign) => boolean) => {
    let count = 0;
    return signs.map((sign) => (is(sign) ? (count += 1) : count));
  };
  const [sentences, clauses] = [countTo(isEnd), countTo((sign) => isEnd(sign) || isTurn(sign))];

  /** What stands on one side, the nearer the more exactly. */
  function lookFrom(start: number, step: 1 | -1, side: string): string[] {
    const near: string[] = [];
    const found: string[] = [];
    let turns = 0;
    let at = start;
    for (; near.length < FARTHEST; at += step) {
      const sign = signs[at];
      if (!sign || isEnd(sign)) break;
      const stem = stems[at] ?? '';
      if (isInside(at)) continue;
      if (near.length < NEAR) found.push(`${side}${near.length} ${stem}`);
      if (isTurn(sign)) turns += 1;
      else found.push(`${side} ${Math.min(turns, 2)} ${stem}`);
      near.push(stem);
    }
    if (near.length === 0) found.push(`${side} ${signs[at]?.word ?? 'end'}`);
    return [
      ...found,
      `${side} ${near.slice(0, 2).join(' ')}`,
      `${side} ${near.slice(1, 3).join(' ')}`,
      `${side} ${near.slice(0, 3).join(' ')}`,
    ];
  }

  return toLists(signs, places).flatMap((list) => {
    const [from, to] = [list[0]?.from ?? 0, list.at(-1)?.to ?? 0];
    const [sentence = 0, first = 0, last = 0] = [sentences[from], clauses[from], clauses[to - 1]];
    const begin = Math.max(0, from - FARTHEST_BESIDE);
    const beside = signs.slice(begin, to + FARTHEST_BESIDE).flatMap(({ word }, place) => {
      const at = begin + place;
      if (stems[at] === FOOD) return [];
      const stem = toStem(word);
      const far = (sentences[at] ?? 0) - sentence;
      const isInClause = (clauses[at] ?? 0) >= first && (clauses[at] ?? 0) <= last;
      return [
        ...(Math.abs(far) < 2 ? [`${far} ${stem}`] : []),
        ...(far === 0 ? [`${at < from ? '<' : '>'} ${stem}`] : []),
        ...(isInClause ? [`c ${stem}`] : []),
      ];
    });
    const around = [...lookFrom(from - 1, -1, 'lb'), ...lookFrom(to, 1, 'la'), ...beside];
    return list.map((place) => [
      ...new Set([
        ...around,
        ...lookFrom(place.from - 1, -1, 'b'),
        ...lookFrom(place.to, 1, 'a'),
        `is ${signs
          .slice(place.from, place.to)
          .map(({ word }) => word)
          .join(' ')}`,
        `is ${toStem(signs[place.from]?.word ?? '')}~`,
        `is ${place.kind}`,
        ...place.contains.map((content) => `has ${content}`),
        ...(list.length > 1 ? [place === list[0] ? 'first' : place === list.at(-1) ? 'last' : 'middle'] : []),
      ]),
    ]);
  });
}
