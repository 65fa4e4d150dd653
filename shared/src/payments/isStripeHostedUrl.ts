/** Whether a link leads to a secure page of the card processor itself. */
export function isStripeHostedUrl(link: string, domain = 'stripe.com'): boolean {
  if (!URL.canParse(link)) return false;
  const { protocol, hostname } = new URL(link);
  return protocol === 'https:' && (hostname === domain || hostname.endsWith(`.${domain}`));
}
