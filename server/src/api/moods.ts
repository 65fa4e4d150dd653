import type { FastifyInstance } from 'fastify';

/**
 * The network's moods, for tests and for looking at screens. Only /api has them: the page's own files always load.
 * The record may be changed while the server runs.
 */
export type Moods = {
  /** Milliseconds before a request is looked at. */
  delay?: number;
  /** Silence: requests are neither carried out nor answered. */
  away?: boolean;
  /** Requests are carried out, but their answers are lost on the way. */
  dropAnswers?: boolean;
  /** Requests are refused with this status. */
  status?: number;
  /** Only requests whose address contains this text are affected. */
  only?: string;
  /** The speech stand-in ends its connection, or falls silent, right before it says such an event. */
  speech?: { event: string; does: 'close' | 'silence' };
  /** Releases have no news, whose page would open by itself. */
  noNews?: boolean;
  /** No pictures are made for share cards. */
  noImages?: boolean;
  /** The assistant thinks for so many milliseconds, tells nobody that it has answered, or never does. */
  assistant?: { delay?: number; does?: 'answer' | 'answer in silence' | 'nothing' };
};

const sleep = (milliseconds: number) => new Promise((done) => setTimeout(done, milliseconds));
const never = new Promise<never>(() => {});

export function followMoods(api: FastifyInstance, moods: Moods) {
  const affects = (url: string) => !moods.only || url.includes(moods.only);

  api.addHook('onRequest', async (request, reply) => {
    if (!affects(request.url)) return;
    if (moods.delay) await sleep(moods.delay);
    if (moods.away) await never;
    if (moods.status) {
      await reply.code(moods.status).send({ status: moods.status, message: 'The server is in a mood.' });
    }
  });

  api.addHook('onSend', async (request, reply) => {
    if (moods.dropAnswers && affects(request.url)) reply.raw.destroy();
  });
}
