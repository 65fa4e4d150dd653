import { randomUUID } from 'node:crypto';
import type { GarminFeatures, GarminStatus } from '@corvanta/shared/src/health/GarminStatus';
import type { FastifyInstance } from 'fastify';
import { Refusal } from '../api/refusal.ts';

interface Attempt {
  userId: string;
  state: NonNullable<GarminStatus['attempt']>;
}

const page = (content: string) => `<!doctype html><html lang="en"><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>Connect</title>
<style>body{font:17px/1.5 system-ui;max-width:26rem;margin:15vh auto;padding:0 1.5rem}
label{display:block}button{font:inherit;padding:.7rem 1.4rem;margin:1rem .5rem 0 0;border:1px solid #888;border-radius:.6rem}</style>${content}`;

const QUESTION = page(`<h1>Share your watch's data?</h1>
<p>This page stands in for the service of your watch. Corvanta would see your activities, nights and recovery.</p>
<form method="post" enctype="text/plain">
<p>Corvanta may also add:</p>
<label><input type="checkbox" name="workouts" checked> Workouts</label>
<label><input type="checkbox" name="courses" checked> Courses</label>
<button name="answer" value="agree">Agree</button><button name="answer" value="cancel">Cancel</button></form>`);
const THANKS = page('<h1>Done</h1><p>You can go back to Corvanta now.</p><script>window.close()</script>');

/** Plays the page on which a watch's service asks its customer. Only who was sent there knows the address. */
export function openConsentPage(
  api: FastifyInstance,
  onAgreed: (userId: string, features: GarminFeatures) => void,
) {
  const attempts = new Map<string, Attempt>();
  const requireOpen = (params: unknown) => {
    const attempt = attempts.get((params as { attemptId: string }).attemptId);
    if (attempt?.state !== 'open')
      throw new Refusal(404, 'This question is no longer open.', 'unknown_attempt');
    return attempt;
  };

  api.get('/connect/garmin/:attemptId', (request, reply) => {
    requireOpen(request.params);
    return reply.type('text/html').send(QUESTION);
  });
  api.post('/connect/garmin/:attemptId', (request, reply) => {
    const attempt = requireOpen(request.params);
    const answers = new Set(String(request.body).split(/\r?\n/u));
    const hasAgreed = answers.has('answer=agree');
    attempt.state = hasAgreed ? 'agreed' : 'declined';
    if (hasAgreed) {
      onAgreed(attempt.userId, {
        workouts: answers.has('workouts=on'),
        courses: answers.has('courses=on'),
      });
    }
    return reply.type('text/html').send(THANKS);
  });

  return {
    /** Gives the page's path. An earlier question of the same person is closed. */
    ask: (userId: string): string => {
      for (const [id, attempt] of attempts) if (attempt.userId === userId) attempts.delete(id);
      const attemptId = randomUUID();
      attempts.set(attemptId, { userId, state: 'open' });
      return `/connect/garmin/${attemptId}`;
    },
    findState: (userId: string): GarminStatus['attempt'] =>
      [...attempts.values()].find((attempt) => attempt.userId === userId)?.state ?? null,
  };
}
