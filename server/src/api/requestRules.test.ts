import { type OperationName, operations } from '@corvanta/shared/src/api/operations/operations';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type RunningServer, start } from '../start.ts';
import { callApi } from '../testing/callApi.ts';
import { signedIn } from '../testing/signedIn.ts';

let server: RunningServer;
let accessToken: string;
beforeAll(async () => {
  server = await start();
  ({ accessToken } = signedIn(server, 'ada', ['Admin']));
});
afterAll(() => server.close());

test('no operation reads a text without end', async () => {
  const names = (Object.keys(operations) as OperationName[]).filter(
    (name) => !/^(GET|DELETE) /.test(operations[name].call),
  );
  const body = { items: [{ name: 'a'.repeat(20_001) }] };
  const codes = await Promise.all(
    names.map(async (name) => {
      const [method = '', path = ''] = operations[name].call.split(' ');
      const url = path.replaceAll(/\{\w+\}/g, 'any');
      return `${name} ${(await callApi(server, method, url, { accessToken, body })).code}`;
    }),
  );
  expect(codes).toEqual(names.map((name) => `${name} text_too_long`));
});
