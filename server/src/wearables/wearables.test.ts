import type { WearableHealthResponse } from '@corvanta/shared/src/health/WearableHealth';
import { pickSnapshot } from '@corvanta/shared/src/health/wearableSnapshot';
import { addDaysYmd, toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type RunningServer, start } from '../start.ts';
import { callApi } from '../testing/callApi.ts';
import { signedIn } from '../testing/signedIn.ts';
import { openConnections } from './connections.ts';

let server: RunningServer;
beforeEach(async () => {
  server = await start();
});
afterEach(() => server.close());

test('only who has connected a watch has nights, the last one among them', async () => {
  const [ada, bo] = [signedIn(server, 'ada'), signedIn(server, 'bo')];
  openConnections(server.context).connect(ada.userId);
  const today = toLocalYmd();
  const ask = ({ accessToken }: typeof ada, startDate: string) =>
    callApi<WearableHealthResponse>(
      server,
      'GET',
      `/user/wearables/health/daily?startDate=${startDate}&endDate=${today}`,
      { accessToken },
    );
  const week = (await ask(ada, addDaysYmd(today, -6))).data;
  expect(week.days.every(({ date }) => date > addDaysYmd(today, -7))).toBe(true);
  expect(pickSnapshot(week.days, today)?.night?.date).toBe(today);
  expect(week.attributions).toHaveLength(1);
  expect((await ask(bo, addDaysYmd(today, -6))).data).toMatchObject({ days: [], stale: false });
  expect(await ask(ada, 'tomorrow')).toMatchObject({ status: 400 });
});
