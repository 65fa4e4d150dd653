import type { OperationName } from '@corvanta/shared/src/api/operations/operations';
import type { HTTPMethods } from 'fastify';
import { answer } from './answer.ts';
import type { ServerModule } from '../context.ts';
import { emptyAnswers } from './emptyAnswers.table.ts';
import { answerPage, readPage } from './paging.ts';
import { routeOf, serve } from './route.ts';

/** Lets every screen open before the operations that it calls are built. */
export const emptyRoutes: ServerModule = {
  routes: (api) => {
    for (const [key, data] of Object.entries(emptyAnswers)) {
      const name = key as OperationName;
      const { method, url } = routeOf(name);
      if (api.hasRoute({ method: method as HTTPMethods, url: `${api.prefix}${url}` })) {
        throw new Error(`"${name}" answers for real now: take it off emptyAnswers.table.ts.`);
      }
      serve(api, name, ({ query }) => {
        if (typeof data === 'string') return data;
        return Array.isArray(data) ? answerPage(data, 0, readPage(query)) : answer(data);
      });
    }
  },
};
