import { type OperationName, operations } from '@corvanta/shared/src/api/operations/operations';
import type { FastifyInstance, FastifyRequest } from 'fastify';

/** Where an operation is reached, in the router's notation. */
export function routeOf(name: OperationName) {
  const [method = '', path = ''] = operations[name].call.split(' ');
  return { method, url: path.replace(/\{(\w+)\}/g, ':$1') };
}

/** Answers an operation of the shared table: what the handler returns is the whole body. */
export function serve(
  api: FastifyInstance,
  name: OperationName,
  handler: (request: FastifyRequest) => unknown,
) {
  api.route({ ...routeOf(name), handler });
}
