/** Reads a public file whole. Rejects when it isn't there, or not within this time. */
export async function fetchText(
  url: string,
  timeoutMs: number,
  headers: Readonly<Record<string, string>> = {},
): Promise<string> {
  const patience = new AbortController();
  const end = setTimeout(() => patience.abort(), timeoutMs);
  try {
    const response = await fetch(url, { headers, signal: patience.signal });
    if (!response.ok) throw new Error(`The content host answered ${response.status}.`);
    return await response.text();
  } finally {
    clearTimeout(end);
  }
}
