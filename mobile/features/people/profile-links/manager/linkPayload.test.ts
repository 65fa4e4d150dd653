import { expect, it } from 'vitest';
import { buildLinkPayload, joinLinks, leadsSomewhere } from './linkPayload';

it.each([
  ['example.com', 'https://example.com'],
  ['example.com:8080/shop', 'https://example.com:8080/shop'],
  ['http://example.com', 'http://example.com'],
  ['tel:0301234', 'tel:0301234'],
  [' mailto:mia@example.com ', 'mailto:mia@example.com'],
])('sends the address %s as %s', (url, sent) => {
  expect(buildLinkPayload({ title: 'Shop', url, linkType: 'external' }, 0).url).toBe(sent);
});

it.each([
  ['example.com/shop?a=b c', true],
  ['https://münchen.example', true],
  ['mailto:mia@example.com', true],
  ['my shop', false],
  ['instagram', false],
  ['javascript:alert(1)', false],
])('knows whether %s leads somewhere', (url, leads) => {
  expect(leadsSomewhere(url)).toBe(leads);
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

it('keeps what another device has made of the links', () => {
  const link = (id: string, title = id) => ({
    creatorProfileLinkId: id,
    title,
    url: `https://${id}.example`,
    linkType: 'external' as const,
  });
  const opened = [link('shop'), link('blog'), link('channel')];
  const stored = [link('shop', 'My shop'), link('channel'), link('discount')];
  const added = { title: 'Plans', url: 'plans.example', linkType: 'external' as const };
  const now = [added, link('shop'), { ...link('blog'), title: 'Diary' }, link('channel', 'Videos')];
  expect(joinLinks(opened, stored, now).map(({ title, displayOrder }) => [displayOrder, title])).toEqual([
    [0, 'Plans'],
    [1, 'My shop'],
    [2, 'Videos'],
    [3, 'discount'],
  ]);
});
