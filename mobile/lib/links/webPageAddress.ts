/**
 * Decides what a link on a page inside the app may do: open another page there, or hand calls and mail to the
 * system.
 */
export function webPageAddress(url: string): 'load' | 'handOver' | 'refuse' {
  const [, scheme = ''] = /^\s*([a-z][a-z0-9+.-]*):/i.exec(url) ?? [];
  switch (scheme.toLowerCase()) {
    case 'http':
    case 'https':
      return 'load';
    case 'tel':
    case 'mailto':
      return 'handOver';
    default:
      return 'refuse';
  }
}
