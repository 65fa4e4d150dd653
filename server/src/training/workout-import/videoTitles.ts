import { detectVideoImportUrl } from '@corvanta/shared/src/training/workout-import/detectVideoImportUrl';
import type { FastifyInstance } from 'fastify';
import { findVideoWorkout } from './videoImport.ts';

/** Stands in for the public service that tells the titles of videos. It lies beside the operations, as that one does. */
export function serveVideoTitles(server: FastifyInstance) {
  server.get<{ Querystring: { url?: string } }>('/oembed', (request, reply) => {
    const video = detectVideoImportUrl(request.query.url ?? '');
    if (video?.platform !== 'YouTube') return reply.code(404).send({});
    return reply.send({ title: findVideoWorkout(video.url).title, author_name: 'Corvanta Samples' });
  });
}
