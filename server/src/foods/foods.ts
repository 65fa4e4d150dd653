import { authenticate } from '../account/authenticate.ts';
import { answer } from '../answer.ts';
import type { ServerModule } from '../context.ts';
import { readOptionalText, readRecord } from '../input.ts';
import { serve } from '../routes/route.ts';
import { findFoods } from './findFoods.ts';

const USUAL_RESULTS = 25;
const MOST_RESULTS = 50;
const LONGEST_QUERY = 100;

/** The foods that people look up. */
export const foods: ServerModule = {
  routes: (api) => {
    serve(api, 'searchFoods', (request) => {
      authenticate(request);
      const parameters = readRecord(request.query);
      const query = readOptionalText(parameters, 'query') ?? '';
      const size = Math.floor(Number(parameters['pageSize'] ?? USUAL_RESULTS)) || USUAL_RESULTS;
      const found = findFoods(query.slice(0, LONGEST_QUERY), Math.min(Math.max(1, size), MOST_RESULTS));
      return answer({ results: found.map((food) => ({ ...food, isVerified: true })) });
    });
  },
};
