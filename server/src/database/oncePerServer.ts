import type { ServerContext } from '../context.ts';

/** Opens a part once for a server, however many others work with it: each opening prepares its statements anew. */
export function oncePerServer<Part extends object>(open: (context: ServerContext) => Part) {
  const opened = new WeakMap<ServerContext, Part>();
  return (context: ServerContext): Part => {
    const part = opened.get(context) ?? open(context);
    opened.set(context, part);
    return part;
  };
}
