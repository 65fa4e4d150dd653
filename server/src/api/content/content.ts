import { posix } from 'node:path';
import { fileURLToPath } from 'node:url';
import fastifyStatic from '@fastify/static';
import type { FastifyRequest } from 'fastify';
import type { ServerModule } from '../../context.ts';
import { withOwnPictures } from './ownPictures.ts';

const PREFIX = '/content';
/** Written at set-up from the tables in content/. */
export const CONTENT_FOLDER = fileURLToPath(new URL('../../../../.build/content', import.meta.url));
export const MEDIA_FOLDER = fileURLToPath(new URL('../../../../content/media', import.meta.url));

const NEWS_FOLDER = fileURLToPath(new URL('../../../../content/whats-new', import.meta.url));

const PUBLIC = ['/restaurants/', '/foodfacts/', '/food-icons/'];

/** The catalogue's key and the plain records lie there, too, and "/restaurants/../" leads to them. */
function isPublic(path: string) {
  const place = posix.normalize(path);
  return place.endsWith('.bin') || PUBLIC.some((folder) => place.startsWith(folder));
}

/**
 * The catalogue file, restaurants' menus, what phones know of food, the news of releases, pictures and videos. All requests may read them,
 * because pictures are loaded without a token.
 */
export const content: ServerModule = {
  routes: (api, { moods }) => {
    void api.register(fastifyStatic, {
      root: MEDIA_FOLDER,
      prefix: `${PREFIX}/media/`,
      decorateReply: false,
      maxAge: '7d',
    });
    void api.register(fastifyStatic, {
      root: NEWS_FOLDER,
      prefix: `${PREFIX}/whats-new/`,
      decorateReply: false,
      allowedPath: () => !moods.noNews,
    });
    void api.register(fastifyStatic, {
      root: CONTENT_FOLDER,
      prefix: `${PREFIX}/`,
      decorateReply: false,
      allowedPath: isPublic,
    });
  },
};

/** Records with addresses at which the caller reaches their pictures and videos. */
export function withAddresses<Data>(data: Data, request: FastifyRequest): Data {
  return JSON.parse(withOwnPictures(JSON.stringify(data), mediaAddress(request))) as Data;
}

/** Where the caller reaches pictures and videos. */
export const mediaAddress = (request: FastifyRequest) =>
  `${request.protocol}://${request.host}${request.server.prefix}${PREFIX}/media`;
