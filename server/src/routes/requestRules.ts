import type { FastifyInstance, FastifyRequest } from 'fastify';
import { Refusal } from '../refusal.ts';

const ODD_CHARACTERS = /[\p{Cc}\s/\\?#%]/u;

/** Ids, slugs, codes and days never contain these characters, so such a request is refused. */
export function refuseOddIds(api: FastifyInstance) {
  api.addHook('onRequest', async ({ params }) => {
    for (const [name, id] of Object.entries(params as Record<string, string>)) {
      if (name !== '*' && ODD_CHARACTERS.test(id)) {
        throw new Refusal(400, `"${name}" holds characters that no id has.`, 'malformed_id');
      }
    }
  });
}

/** The body becomes a `FormData`, files included. */
export function acceptForms(api: FastifyInstance) {
  api.addContentTypeParser(
    'multipart/form-data',
    { parseAs: 'buffer' },
    async (request: FastifyRequest, body: Buffer) => {
      const headers = { 'Content-Type': request.headers['content-type'] ?? '' };
      try {
        return await new Response(Uint8Array.from(body), { headers }).formData();
      } catch {
        throw new Refusal(400, 'The body is no multipart form.', 'malformed_body');
      }
    },
  );
}
