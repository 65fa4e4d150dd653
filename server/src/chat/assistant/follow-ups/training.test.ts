import { afterAll, beforeAll, expect, it } from 'vitest';
import { type RunningServer, start } from '../../../start.ts';
import { AFTERNOON, makeKnownPerson } from '../testing/knownPerson.ts';
import { openTalk } from '../testing/openTalk.ts';

let server: RunningServer;
let talk: ReturnType<typeof openTalk>;

beforeAll(async () => {
  server = await start({ clock: () => AFTERNOON });
  talk = openTalk(server, (await makeKnownPerson(server)).ada.userId);
});
afterAll(() => server.close());

const [OPTIONS, MADE] = ['trainingOptions', 'workouts 1'];
const TODAY = 'what should I train today?';

/** What is said next to the options for today, each with what it shows or makes, and with what the last one says. */
it.each([
  [[TODAY, 'second one looks good'], [OPTIONS, ''], /^It waits in Train/],
  [[TODAY, 'thanks', 'my program i think'], [OPTIONS, '', ''], /is next/],
  [[TODAY, 'the run'], [OPTIONS, ''], /run plan/],
  [
    [TODAY, 'none of them, sorry', 'got one that is shorter?', 'the 2nd'],
    [OPTIONS, OPTIONS, OPTIONS, MADE],
    /\/w\//,
  ],
  [[TODAY, 'chest workout, 30 min'], [OPTIONS, MADE], /^Chest: /],
  [['quads still destroyed, train or rest?', 'ok that one but 15 min'], [OPTIONS, MADE], /^(?!.*Squat)/],
  [['are sore calves a reason to skip today?', 'ok arms then'], [OPTIONS, MADE], /^Arms: /],
  [[TODAY, 'a day off it is'], [OPTIONS, ''], /^Then take today off/],
  [[TODAY, "nah i'd rather go out for a run"], [OPTIONS, 'route'], /begins close to you/],
  [['legs are sore from yesterday', 'could i go for a run though'], [OPTIONS, OPTIONS], /^That is normal/],
  [['legs are sore from yesterday', 'find me a 3k run'], [OPTIONS, 'route'], /begins close to you/],
  [['legs are sore from yesterday', TODAY, 'the first one'], [OPTIONS, OPTIONS, MADE], /^Core: /],
])('%j', (sentences, shown, last) => {
  const answers = talk(sentences);
  expect(answers.map(({ cards, changes }) => cards || changes)).toEqual(shown);
  expect(answers.at(-1)?.text).toMatch(last);
});

it('options from before an update can still be gone on with', () => {
  const update = () =>
    server.context.database.exec(
      "UPDATE assistant_questions SET question = json_remove(question, '$[0].sore')",
    );
  expect(talk([TODAY, update, '20 minutes'])[1]?.changes).toBe('workouts 1');
});

it.each([
  ['my legs are so sore from tuesday, gym or no gym?', 'en-US', /^That is normal/],
  ['sore literally everywhere, do i still train?', 'en-US', /^Then take today off/],
  ['traigo agujetas en las piernas, ¿le doy o descanso?', 'es-MX', /^Es normal/],
  ['my knee is swollen and sore, should i train?', 'en-US', /doctor/],
])('whoever says "%s" gets a sentence, and no doctor for what is ordinary', (said, language, text) => {
  expect(talk([said], language)[0]?.text).toMatch(text);
});

it.each([
  ['how do I do a proper hip thrust?', 'en-US', /^Barbell Hip Thrust.*\/e\/BARBELL\.HIP\.THRUST$/],
  ['¿cómo se hace bien el press militar?', 'es-MX', /^Press militar.*\/e\/BARBELL\.OVERHEAD\.PRESS$/],
])('"%s" leads to the exercise’s page', (said, language, text) => {
  expect(talk([said], language)[0]).toEqual({ text: expect.stringMatching(text), cards: '', changes: '' });
});
