export interface SampleRequest {
  /** In place of those that belong to this part of an address. */
  ids?: Record<string, string | undefined>;
  query?: string;
  body?: unknown;
}
