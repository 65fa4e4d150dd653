import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import type { FastifyInstance } from 'fastify';

/** What fits into one packet arrives no sooner when it is smaller. */
const SMALLEST = 1400;

const compress = promisify(gzip);

/** Compresses long texts if the client supports it. Files were compressed by the build. */
export function compressAnswers(api: FastifyInstance) {
  api.addHook('onSend', async (request, reply, payload) => {
    const reads = request.headers['accept-encoding'] ?? '';
    if (typeof payload !== 'string' || payload.length < SMALLEST || !reads.includes('gzip')) return payload;
    reply.header('Content-Encoding', 'gzip').header('Vary', 'Accept-Encoding');
    return compress(payload);
  });
}
