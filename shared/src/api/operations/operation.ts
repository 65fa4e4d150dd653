import type { HttpMethod } from '../client.ts';

/**
 * One server operation. From its row come the function of that name, its data hook and the server's route.
 * The function takes the path's ids, then whichever of `data`, `params` and `headers` the row names, then the config.
 */
export type Operation = {
  /** Method and path, as in "POST /workout-programs/{programId}/abandon". */
  call: `${HttpMethod} /${string}`;
  /** `data` is a JSON body; `form` a multipart one; `params` the query; `headers` the headers that it declares. */
  takes?: readonly ('data' | 'form' | 'params' | 'headers')[];
  /** The data hook made for it: a query reads (GET), a mutation writes. */
  hook?: 'query' | 'mutation';
  /** The order of the ids in a call, where it is not that of the path. */
  ids?: readonly string[];
  /** The type of the answer's `data` and its file in `shared/src/`, once code reads it. Until then it is `unknown`. */
  answer?: { type: string; from: string };
};

export type OperationTable = Record<string, Operation>;

/** The values that a field of the server's records takes, by module (a record or an operation) and name. */
export type ValueSetTable = Record<string, Record<string, readonly (string | number)[]>>;
