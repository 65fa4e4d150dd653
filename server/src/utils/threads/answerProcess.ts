/** Reads what `inProcess` has sent to this process. A failure ends it, which the caller hears of. */
export function answerProcess<Sent>(read: (sent: Sent) => unknown) {
  process.once('message', (sent) => void process.send?.(read(sent as Sent)));
}
