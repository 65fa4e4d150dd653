/** Tests send a file in one piece. */
export async function sendWithProgress(
  url: string,
  request: RequestInit,
  onProgress?: (share: number) => void,
): Promise<Pick<Response, 'ok' | 'status' | 'text'>> {
  const response = await fetch(url, request);
  onProgress?.(1);
  return response;
}
