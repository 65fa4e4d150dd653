import type { WebSocket } from '@fastify/websocket';
import { readBearerProtocol } from '@corvanta/shared/src/sync/live/bearerProtocol';
import type { FastifyInstance } from 'fastify';
import type { ServerContext } from '../context.ts';
import { MAX_EVENT_BYTES, TOO_LARGE } from '../sync/live/createLive.ts';
import type { Moods } from '../api/moods.ts';
import { createSpeechStandIn } from './createSpeechStandIn.ts';
import { redeemTicket } from './speechTickets.ts';

/**
 * Stands in for the speech service, with its address and its events. It lies beside the operations, as that one does,
 * and takes its own credentials alone.
 */
export function serveSpeech(server: FastifyInstance, { now }: ServerContext, moods: Moods) {
  server.register(async (routes) => {
    routes.addHook('onRequest', async (request, reply) => {
      const { authorization = '', 'sec-websocket-protocol': offered } = request.headers;
      const ticket = readBearerProtocol(String(offered ?? '')) ?? authorization.replace(/^Bearer /, '');
      if (!redeemTicket(ticket, now())) await reply.code(401).send({ error: { code: 'invalid_credential' } });
    });
    routes.get('/speech/v1/realtime', { websocket: true }, (socket) => talk(socket, moods));
  });
}

function talk(socket: WebSocket, moods: Moods) {
  let isSilent = false;
  const standIn = createSpeechStandIn((event) => {
    const { speech } = moods;
    if (speech?.event === event.type) {
      delete moods.speech; // once
      if (speech.does === 'close') return socket.close();
      isSilent = true;
    }
    if (!isSilent) socket.send(JSON.stringify(event));
  });
  socket.on('message', (data: Buffer) => {
    if (data.length > MAX_EVENT_BYTES) return socket.close(TOO_LARGE);
    if (isSilent) return;
    try {
      standIn.hear(JSON.parse(String(data)));
    } catch (failure) {
      if (!(failure instanceof SyntaxError)) console.error('[Speech]', failure);
    }
  });
}
