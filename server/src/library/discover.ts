import { answer } from '../answer.ts';
import type { ServerModule } from '../context.ts';
import { withAddresses } from '../exercises/content.ts';
import { Refusal } from '../refusal.ts';
import { serve } from '../routes/route.ts';
import { getLibrary } from './library.ts';

/** The shelves on which programs and workouts are offered. */
export const discover: ServerModule = {
  routes: (api) => {
    serve(api, 'getDiscoverFeed', (request) =>
      answer(withAddresses({ sections: getLibrary().sections }, request)),
    );
    serve(api, 'getDiscoverSection', (request) => {
      const { discoverSectionId } = request.params as { discoverSectionId: string };
      const section = getLibrary().sections.find((one) => one.discoverSectionId === discoverSectionId);
      if (!section) throw new Refusal(404, 'This shelf is not there.', 'unknown_section');
      return answer(withAddresses(section, request));
    });
  },
};
