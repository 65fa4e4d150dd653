import type { StoredMessage } from '../../messages.ts';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { openRunPlans } from '../../../activity/run-plans/runPlanRows.ts';
import { type RunningServer, start } from '../../../start.ts';
import { signedIn } from '../../../testing/signedIn.ts';
import { answerMessage } from '../answerMessage.ts';
import { openAsker } from '../Asker.ts';

/** A Tuesday, on which the plan has a run. The next one is on Thursday. */
const TUESDAY = Date.UTC(2026, 2, 10, 15);
const DAY_MS = 86_400_000;

let server: RunningServer;
let now = TUESDAY;
let userId: string;

beforeAll(async () => {
  server = await start({ clock: () => now });
  userId = signedIn(server, 'runa').userId;
});
afterAll(() => server.close());

const ask = (text: string, language = 'en-US') => {
  const asker = openAsker(server.context, userId, { timeZone: 'UTC', language });
  return answerMessage(asker, { id: 'm', kind: 'text', body: { text } } as StoredMessage, null, null);
};

it('leads whoever asks for their next run to their plan', () => {
  expect(ask('When is my next run?').text).toMatch(/^You follow no run plan yet/);
  openRunPlans(server.context).write(userId, {
    userRunningPlanId: 'plan',
    revision: 1,
    recipeToken: '1_10k_12_2026-03-09_136_90_40_0_regular',
    title: '10 km',
    status: 'Active',
  });
  const questions = ['When is my next run?', 'What should I run today?', '¿Cuándo es mi próxima carrera?'];
  for (const question of questions) {
    const language = question.startsWith('¿') ? 'es-MX' : 'en-US';
    expect(ask(question, language).text).toMatch(
      /^(?:Today your plan has this run|Hoy tu plan tiene).*25 min/,
    );
  }
  const options = (text: string) => ask(text).asks;
  expect(options('What should I train today?')).toMatchObject({
    options: [{ kind: 'run' }, { kind: 'today' }],
  });
  now += DAY_MS;
  expect(ask('when is my next run').text).toMatch(/^Your next run is on 12 March: .*25 min/);
  expect(options('What should I train today?')).toMatchObject({ options: [{ kind: 'today' }] });
});
