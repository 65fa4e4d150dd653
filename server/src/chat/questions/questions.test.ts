import { expect, it } from 'vitest';
import { readBook } from './readBook.ts';
import { readQuestion } from './readQuestion.ts';

const entries = [...readBook().values()];

it('each way to ask belongs to one question', () => {
  const ways = entries.flatMap(({ name, en, es }) =>
    [en, es].flatMap((told) => told.ways.map((way) => [way.toLowerCase(), name] as const)),
  );
  const meant = new Map(ways);
  expect(ways.filter(([way, name]) => meant.get(way) !== name)).toEqual([]);
});

it.each([
  ['will i end up looking like a bodybuilder if i lift', 'bulky-women'],
  ['belly just will not shrink, any ideas', 'belly-fat'],
  ['puedo tomar creatina todos los dias', 'creatine-how'],
  ['me salte toda la semana de gym, q hago', 'missed-week'],
  ['where are my personal records hiding', 'app-records'],
])('hears "%s" as %s', (text, name) => {
  expect(readQuestion(text)[0]?.entry.name).toBe(name);
});

it.each(['what time does the pharmacy close', 'drank 500 ml of water', 'i need help now', 'shorter'])(
  'hears no question in "%s"',
  (text) => {
    expect(readQuestion(text)[0]?.likely).toBeLessThan(0.5);
  },
);
