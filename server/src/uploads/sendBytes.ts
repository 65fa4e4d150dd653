import type { FastifyReply, FastifyRequest } from 'fastify';

/** Sends a file, or only the part that is asked for: players read a video in pieces and jump in it. */
export function sendBytes({ headers }: FastifyRequest, reply: FastifyReply, bytes: Uint8Array) {
  const size = bytes.byteLength;
  void reply.header('Accept-Ranges', 'bytes');
  const part = readRange(headers.range, size);
  if (!part) return reply.send(Buffer.from(bytes));
  const { first, last } = part;
  if (first > last) return reply.code(416).header('Content-Range', `bytes */${size}`).send();
  return reply
    .code(206)
    .header('Content-Range', `bytes ${first}-${last}/${size}`)
    .send(Buffer.from(bytes.subarray(first, last + 1)));
}

/**
 * Returns undefined for the whole file. That is also the answer to several ranges at once, or to one that can't be
 * read.
 */
function readRange(range: string | undefined, size: number) {
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(range ?? '') ?? [];
  if (!from && !to) return undefined;
  if (!from) return { first: Math.max(0, size - Number(to)), last: size - 1 };
  return { first: Number(from), last: to ? Math.min(Number(to), size - 1) : size - 1 };
}
