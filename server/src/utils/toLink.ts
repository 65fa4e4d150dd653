import type { FastifyRequest } from 'fastify';

/**
 * Where phones look for the product's own pages. The build for the hosted site sets the same variable. Links that are mailed
 * follow the request only where it isn't set, as on a developer's machine: whoever asks may name any host.
 */
export const siteOrigin = (request?: Pick<FastifyRequest, 'protocol' | 'host'>) =>
  process.env['EXPO_PUBLIC_SITE_URL'] ||
  (request ? `${request.protocol}://${request.host}` : 'https://corvanta.example');

/** The address of a page, which phones open as the app's own screen. */
export const toLink = (...path: string[]) => `${siteOrigin()}/${path.map(encodeURIComponent).join('/')}`;
