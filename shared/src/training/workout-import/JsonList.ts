/** A list of the server as JSON text, which readers parse themselves. */
export interface JsonList {
  content: string;
}
