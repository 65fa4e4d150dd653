type Answer<Data> = { status: number; message: string | undefined; data: Data };

/** How every operation's answer is wrapped, unless its own description says otherwise. */
export function answer(): Answer<null>;
export function answer<Data>(data: Data, message?: string): Answer<Data>;
export function answer(data: unknown = null, message?: string) {
  return { status: 200, message, data };
}
