import { createServer, type IncomingMessage, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import {
  type ApiErrorBody,
  type ApiFailure,
  type ApiRequestConfig,
  setClient,
} from '@corvanta/shared/src/api/client';
import type { Operation } from '@corvanta/shared/src/api/operations/operation';
import { operations } from '@corvanta/shared/src/api/operations/operations';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type RunningServer, start } from '../../../server/src/start.ts';
import { signedIn } from '../../../server/src/testing/signedIn.ts';
import { createRestClient } from '../client/restClient';

type Call = (...args: unknown[]) => Promise<unknown>;
type Arrival = { call: string; query: string; body: string };

let server: RunningServer;
let wire: Server;
const arrivals = new Map<string, Arrival>();

beforeAll(async () => {
  server = await start();
  wire = createServer((request, response) => {
    void passOn(request).then(({ status, body }) => response.writeHead(status).end(body));
  });
  await new Promise<void>((done) => wire.listen(0, '127.0.0.1', done));
  const { accessToken } = signedIn(server, 'ada', ['Admin']);
  setClient(
    createRestClient({
      baseURL: `http://127.0.0.1:${(wire.address() as AddressInfo).port}/api`,
      requestTimeoutMs: 60_000, // hundreds of requests share a busy machine
      appHeaders: {},
      getSession: () => 1,
      getAuthToken: () => Promise.resolve(accessToken),
      renewToken: () => Promise.resolve(null),
      onAuthError: () => {},
    }),
  );
});
afterAll(async () => {
  wire.close();
  await server.close();
});

/** Notes each request and lets the local server answer it. */
async function passOn(request: IncomingMessage) {
  const { pathname, search } = new URL(request.url ?? '', 'http://wire');
  const body = await text(request);
  const { 'x-operation': name, authorization = '', 'content-type': type } = request.headers;
  arrivals.set(String(name), {
    call: `${request.method} ${pathname.replace('/api', '')}`,
    query: search,
    body: type?.startsWith('multipart/') ? readForm(body) : body,
  });
  const answer = await fetch(`${server.url}${request.url}`, {
    method: request.method ?? 'GET',
    headers: { authorization, ...(type && { 'content-type': type }) },
    ...(body && { body }),
  });
  return { status: answer.status, body: await answer.text() };
}

/** Reads a form as the JSON that its sample would be. */
const readForm = (body: string) => JSON.stringify({ of: /name="of"\r\n\r\n(\w+)\r\n/.exec(body)?.[1] });

/** Each id names its parameter, so that the test notices when two are mixed up. */
const fillIn = (path: string) => path.replace(/\{(\w+)\}/g, 'sample-$1');

async function callSample(name: string, operation: Operation) {
  const ids = operation.ids ?? Array.from(operation.call.matchAll(/\{(\w+)\}/g), ([, id]) => id);
  const takes = [operation.takes ?? []].flat();
  const config: ApiRequestConfig = { headers: { 'X-Operation': name }, responseType: 'text' };
  const module = (await import(`../../../shared/src/api/client/${name}.generated.ts`)) as Record<
    string,
    Call
  >;
  await module[name]?.(
    ...ids.map((id) => `sample-${id}`),
    ...(takes.includes('data') || takes.includes('form') ? [{ of: name }] : []),
    ...(takes.includes('params') ? [{ asked: name }] : []),
    ...(takes.includes('headers') ? [{}] : []),
    config,
  );
}

function expectedArrival(name: string, { call, takes }: Operation): Arrival {
  const given = [takes ?? []].flat();
  return {
    call: fillIn(call),
    query: given.includes('params') ? `?asked=${name}` : '',
    body: given.includes('data') || given.includes('form') ? JSON.stringify({ of: name }) : '',
  };
}

test('every operation reaches the local server as the table describes it, and is known there', async () => {
  const rows = Object.entries<Operation>(operations);
  const unknown: string[] = [];
  const noteUnknown = (name: string) => (failure: ApiFailure) => {
    if ((failure.error as ApiErrorBody | undefined)?.code === 'no_route') unknown.push(name);
  };
  await Promise.all(rows.map(([name, row]) => callSample(name, row).catch(noteUnknown(name))));
  expect(unknown).toEqual([]);
  expect(arrivals).toEqual(new Map(rows.map(([name, row]) => [name, expectedArrival(name, row)])));
});
