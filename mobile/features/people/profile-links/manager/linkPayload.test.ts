import { expect, it } from 'vitest';
import { buildLinkPayload } from './linkPayload';

it.each([
  ['example.com', 'https://example.com'],
  ['example.com:8080/shop', 'https://example.com:8080/shop'],
  ['http://example.com', 'http://example.com'],
  [' mailto:mia@example.com ', 'mailto:mia@example.com'],
])('sends the address %s as %s', (url, sent) => {
  expect(buildLinkPayload({ title: 'Shop', url, linkType: 'external' }, 0).url).toBe(sent);
});

it('sends of a picture only which one it is, and leaves out what is blank', () => {
  const link = {
    title: ' Shop ',
    url: 'https://a.example',
    linkType: 'external',
    subtitle: ' ',
    promoCode: 'MIA ',
    content: 'of an earlier page',
    thumbnail: { mediaAssetId: 'm1', fileUrl: 'https://a.example/m1.png' },
  } as const;
  expect(JSON.parse(JSON.stringify(buildLinkPayload(link, 2)))).toEqual({
    title: 'Shop',
    url: 'https://a.example',
    groupTitle: '',
    linkType: 'external',
    promoCode: 'MIA',
    thumbnail: { mediaAssetId: 'm1' },
    openMode: 'inApp',
    layout: 'standard',
    displayOrder: 2,
    isActive: true,
  });
});
