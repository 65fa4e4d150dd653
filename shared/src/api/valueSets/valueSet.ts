/**
 * The values that a field of the server's records takes, under the set's name. The name tells what it constrains:
 * a schema, or a field, query or path parameter of one (`recipeDishRoleEnum`, `getRoutesQueryParamsSortEnum`).
 */
export type ValueSetTable = Record<string, readonly (string | number)[]>;
