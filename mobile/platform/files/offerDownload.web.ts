import type { LocalFile } from './localFile';

/** The browser puts the file among the person's downloads. */
export function offerDownload({ uri, name }: LocalFile) {
  const link = document.createElement('a');
  link.href = uri;
  link.download = name;
  document.body.append(link);
  link.click();
  link.remove();
}
