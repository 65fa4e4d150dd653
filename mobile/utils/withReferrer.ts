/** A link that tells who shared it. */
export function withReferrer(link: string, userName: string | null | undefined): string {
  const name = userName?.trim();
  return name ? `${link}?ref=${encodeURIComponent(name)}` : link;
}
