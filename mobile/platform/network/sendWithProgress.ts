interface SentRequest {
  method: string;
  headers: Record<string, string>;
  body?: string | FormData;
  signal: AbortSignal;
}

type Sent = Pick<Response, 'ok' | 'status' | 'text'>;

/**
 * Like `fetch`, which on phones refuses forms with files, and tells nothing of what has been sent. The share that has gone
 * out is from 0 to 1.
 */
export function sendWithProgress(
  url: string,
  { method, headers, body, signal }: SentRequest,
  onProgress?: (share: number) => void,
): Promise<Sent> {
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    const giveUp = () => request.abort();
    signal.addEventListener('abort', giveUp);
    request.addEventListener('loadend', () => signal.removeEventListener('abort', giveUp));

    request.upload.addEventListener('progress', ({ loaded, total }) => {
      if (total > 0) onProgress?.(loaded / total);
    });
    request.addEventListener('load', () => {
      const { status, responseText } = request;
      resolve({ status, ok: status >= 200 && status < 300, text: async () => responseText });
    });
    const fail = () => reject(new Error('The request was not answered.'));
    request.addEventListener('error', fail);
    request.addEventListener('abort', fail);

    if (signal.aborted) return fail();
    request.open(method, url);
    Object.entries(headers).forEach(([name, value]) => request.setRequestHeader(name, value));
    request.send(body);
  });
}
