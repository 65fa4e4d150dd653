import type { FastifyRequest } from 'fastify';

/** What stands in the address in the places that the route names. */
export const paramsOf = (request: FastifyRequest) => request.params as Record<string, string>;
