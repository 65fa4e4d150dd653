import fastifyStatic from '@fastify/static';
import type { FastifyInstance } from 'fastify';

/** Serves the built browser app. Every address that is no file opens the app, which then finds the screen. */
export async function servePage(server: FastifyInstance, folder: string) {
  await server.register(fastifyStatic, {
    root: folder,
    wildcard: false,
    preCompressed: true, // copies that the build has put beside the files
    globIgnore: ['**/*.{br,gz}'],
    cacheControl: false, // its own header would replace ours
    setHeaders: (reply, path) => {
      // File names under _expo carry their content's hash.
      const lasting = path.includes('/_expo/') || path.includes('/assets/');
      reply.setHeader('Vary', 'Accept-Encoding');
      reply.setHeader('Cache-Control', lasting ? 'public, max-age=31536000, immutable' : 'no-cache');
    },
  });
  server.setNotFoundHandler((request, reply) => {
    const isFile = /\.[a-z0-9]+$/i.test(request.url.split('?')[0] ?? '');
    // Exercise codes contain dots like file names, so the request's headers tell whether a page is wanted.
    const wantsPage = !isFile || request.headers.accept?.includes('text/html');
    if (request.method !== 'GET' || !wantsPage) {
      return reply.code(404).send('Not found');
    }
    return reply.sendFile('index.html');
  });
}
