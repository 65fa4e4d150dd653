/** What a page inside the app may open: other pages there, calls and mail in the system, and nothing else. */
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
