import { expect, test } from 'vitest';
import { sampleCards } from '../testing/sampleCards';
import { newsStory } from './newsStory';

const read = (name: string, change: object = {}) => {
  const card = sampleCards[name];
  if (!card) throw new Error(`There is no sample "${name}".`);
  const activity = card.activity && { ...card.activity, ...change };
  return newsStory({ ...card, activity }).join('\n');
};

test('a ride has its speed, and nobody walks it', () => {
  expect(read('ride')).toMatch(/speak of 11\.7\u00A0km\/h/);
  expect(read('ride')).not.toMatch(/walked|\/km/);
  expect(read('run')).toMatch(/\/km[^]*86\u00A0m stood in the way and was walked over/);
});

test('what is shown as 0 is no news', () => {
  expect(read('run', { elevationGainMeters: 0.3 })).not.toContain('stood in the way');
});
