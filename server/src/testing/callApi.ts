import type { RunningServer } from '../start.ts';

interface Sent {
  /** Who asks: a stranger without it. */
  accessToken?: string | undefined;
  /** A form goes as it is, everything else as JSON. */
  body?: unknown;
  headers?: Record<string, string>;
}

interface Answer<Data> {
  status: number;
  data: Data;
  message?: string;
  code?: string;
  pagination?: unknown;
}

/** Sends one request to a running server, and reads what it answers. */
export async function callApi<Data = unknown>(
  { url }: RunningServer,
  method: string,
  path: string,
  { accessToken, body, headers }: Sent = {},
): Promise<Answer<Data>> {
  const isJson = body !== undefined && !(body instanceof FormData);
  const response = await fetch(`${url}/api${path}`, {
    method,
    headers: {
      ...headers,
      ...(accessToken && { Authorization: `Bearer ${accessToken}` }),
      ...(isJson && { 'Content-Type': 'application/json' }),
    },
    ...(body !== undefined && { body: isJson ? JSON.stringify(body) : (body as FormData) }),
  });
  return { ...((await response.json()) as Answer<Data>), status: response.status };
}
