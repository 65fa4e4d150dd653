import { CLAUDE_USER_ID } from '@corvanta/shared/src/chat/claudeUserId';
import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import { dataTable, statRow, toAnswerCard, trendChart } from '../../server/src/chat/assistant/Answer.ts';
import { openConversations } from '../../server/src/chat/conversations.ts';
import { inTransaction } from '../../server/src/database/inTransaction.ts';
import type { RunningServer } from '../../server/src/start.ts';
import { measureApp } from './measureApp.ts';
import { openSignedIn } from '../openSignedIn.ts';
import { worstFrame } from './worstFrame.ts';

const ANSWERS = 200;

const weeks = Array.from({ length: 12 }, (_, week) => ({
  date: `2026-0${1 + Math.floor(week / 4)}-0${1 + 2 * (week % 4)}`,
  value: 70 + ((week * 7) % 5),
}));

/** What answers bring, one after the other. */
const CARDS = [
  {
    answerCard: toAnswerCard({ title: 'Bench Press', subtitle: 'The last 12 weeks' }, [
      statRow([
        { label: 'Sessions', value: 12 },
        { label: 'Best', value: 74, unit: 'kg' },
      ]),
      trendChart({ label: 'Estimated max', unit: 'kg', points: weeks }),
    ]),
  },
  {
    answerCard: toAnswerCard({ title: 'Weight' }, [
      dataTable(
        [{ label: 'Week' }, { label: 'Weight', unit: 'kg' }],
        weeks.slice(0, 4).map(({ date, value }) => [date, value]),
      ),
    ]),
  },
  {
    cards: [
      {
        type: 'foodLog',
        title: 'Lunch',
        rows: [
          { label: 'Egg, 100 g', value: '155 kcal' },
          { label: 'Toast, 30 g', value: '87 kcal' },
        ],
        macros: { calories: 242, proteinG: 15, carbsG: 16, fatG: 12, dayCalories: 870, dayCalorieGoal: 2150 },
        date: '2026-03-05',
      },
    ],
  },
];

function seedAnswers({ context }: RunningServer) {
  const runa = context.database
    .prepare("SELECT user_id FROM accounts WHERE email = 'runa@example.com'")
    .get();
  const { openAssistant, messages } = openConversations(context);
  const { conversationId } = openAssistant(String(runa?.user_id));
  for (let number = 1; number <= ANSWERS; number += 1) {
    const body = { text: `Answer ${number}`, ...CARDS[number % CARDS.length] };
    messages.write(conversationId, CLAUDE_USER_ID, 'text', body, null, context.now() + number);
  }
}

async function worstScrollFrame(app: Page) {
  await app.mouse.move(195, 400);
  const worst = worstFrame(app, 2000);
  let isOver = false;
  void worst.finally(() => (isOver = true));
  while (!isOver) {
    await app.mouse.wheel(0, -200);
    await new Promise((resolve) => setTimeout(resolve, 16));
  }
  return worst;
}

export const jobs: BenchJob[] = [
  {
    name: "worst frame while 200 of Ziv's cards scroll, in ms",
    atMost: 32,
    run: () =>
      measureApp(async (app, server) => {
        await openSignedIn(app, server);
        inTransaction(server.context, () => seedAnswers(server));
        await app.reload();
        await app
          .getByRole('button', { name: /^Messages/ })
          .first()
          .click();
        await app.getByText('Ziv', { exact: true }).first().click();
        await app.getByText(`Answer ${ANSWERS}`).last().waitFor();
        await app.waitForTimeout(6000); // other screens' code and pictures are fetched
        return worstScrollFrame(app);
      }),
  },
];
