import type { LocalFile } from './localFile';

/** Browsers send what they hold, so the file is read first. */
export async function toFormFile({ uri, name, type }: LocalFile): Promise<object> {
  const response = await fetch(uri);
  return new File([await response.blob()], name, { type });
}
