import type { Page } from 'playwright-core';
import type { Fingers, Hands } from './recording.ts';

const SHORTLY_MS = 700;

/** What people look up between two sets. What the browser keeps of it grows with each, and must be read at its next start. */
export const lookAround: Fingers = {
  searchExercises: {
    weight: 3,
    move: (hands) => search(hands, 'dududaru', 'Search exercises', ['squat', 'press', 'row', 'curl']),
  },
  searchFoods: {
    weight: 1,
    move: (hands) => search(hands, 'log-food', 'Search foods', ['banana', 'rice', 'milk', 'bread']),
  },
  searchPeople: {
    weight: 1,
    move: (hands) => search(hands, 'find-friends', 'Name or @handle', ['run', 'mia', 'an']),
  },
  scrollPictures: {
    weight: 1,
    move: async ({ app, server }) => {
      await app.goto(`${server.url}/discover`);
      await scrollOn(app);
      await app.goto(server.url);
    },
  },
};

async function search(hands: Hands, page: string, field: string, words: readonly string[]) {
  const { app, server, chance } = hands;
  await app.goto(`${server.url}/${page}`);
  for (const word of [chance.pick(words), chance.pick(words)]) {
    await app.getByRole('textbox', { name: field }).fill(word);
    await scrollOn(app);
  }
  await app.goto(server.url);
}

/** What comes next arrives while somebody scrolls, if there is a network. */
async function scrollOn(app: Page) {
  for (let screens = 0; screens < 3; screens += 1) {
    await app.waitForTimeout(SHORTLY_MS);
    await app.mouse.wheel(0, 800);
  }
}
