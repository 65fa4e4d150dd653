import { request as ask } from 'node:http';
import type { FastifyInstance } from 'fastify';

/** Has Metro answer what the server doesn't: it makes the app's page and scripts, and tells open pages of changes. */
export function askMetro(server: FastifyInstance, metro: string) {
  server.addHook('onRequest', (request, reply, next) => {
    if (!request.is404 || request.url.startsWith('/api/')) return next();
    reply.hijack();
    const { method, url, headers, socket } = request.raw;
    const question = ask(metro, { method, path: url, headers });
    question.on('response', (answer) => {
      reply.raw.writeHead(answer.statusCode ?? 502, answer.headers);
      answer.pipe(reply.raw);
    });
    question.on('upgrade', (answer, line, head) => {
      reply.raw.writeHead(101, answer.headers).flushHeaders();
      line.unshift(head);
      line.on('error', () => socket.destroy());
      line.pipe(socket).pipe(line);
    });
    question.on('error', () => socket.destroy());
    reply.raw.on('close', () => question.destroy()); // the page was left before the answer
    request.raw.pipe(question);
  });
}
