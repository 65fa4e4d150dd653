/** How every operation's answer is wrapped, unless its own description says otherwise. */
export const answer = (data: unknown = null, message?: string) => ({ status: 200, message, data });
