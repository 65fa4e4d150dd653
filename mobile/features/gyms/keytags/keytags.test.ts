import { expect, test, vi } from 'vitest';
import { device } from '#/platform/storage/device.node';
import {
  EMPTY_WALLET,
  isUnsent,
  type Keytag,
  type KeytagWallet,
  mergeKeytags,
  withKeytag,
  withoutKeytag,
  withServerTags,
  withStored,
} from './keytags';
import { resolveCapture } from './resolveCapture';

const tag = (id: string, fields: Partial<Keytag> = {}): Keytag => ({
  id,
  name: id,
  data: `code-${id}`,
  format: 'code128',
  createdAt: '2026-10-21T10:00:00.000Z',
  ...fields,
});
const wallet = (...own: Keytag[]): KeytagWallet => ({ ...EMPTY_WALLET, own });
const stored = ({ id, ...fields }: Keytag) => ({ keytagId: id, ...fields });
const names = ({ own }: KeytagWallet) => own.map(({ name }) => name);

test('one card is one tag, however it was read', () => {
  const upc = tag('yard', { data: '036000291452', format: 'upc_a' });
  const sameAsEan = tag('other', { name: 'Iron Yard', data: '0036000291452', format: 'ean13' });
  const { own } = withKeytag(wallet(upc), sameAsEan);
  expect(own).toEqual([{ ...upc, name: 'Iron Yard', renamed: true }]);
});

test('what was renamed or removed without signal stays so after the next sync', () => {
  const known = [tag('a', { synced: true }), tag('b', { synced: true })];
  const renamed = withKeytag(wallet(...known), tag('new', { name: 'Lake Gym', data: 'code-a' }));
  const changed = withoutKeytag(renamed, 'b');
  const synced = withServerTags(changed, known.map(stored), new Set(['a', 'b']));
  expect(names(synced)).toEqual(['Lake Gym']);
  expect(synced.own.every(isUnsent)).toBe(true);
});

test('a sync drops only what the server had when it was asked', () => {
  const device = wallet(
    tag('gone', { synced: true }),
    tag('stored meanwhile', { synced: true }),
    tag('not sent yet'),
  );
  const synced = withServerTags(device, [stored(tag('from elsewhere'))], new Set(['gone']));
  expect(names(synced)).toEqual(['from elsewhere', 'stored meanwhile', 'not sent yet']);
});

test('the server’s answer takes back nothing that has changed since', () => {
  const sent = tag('a');
  const answered = withStored(wallet({ ...sent, name: 'New name' }), sent, 'server-id');
  expect(answered.own).toEqual([{ ...sent, id: 'server-id', name: 'New name', synced: true, renamed: true }]);
  expect(withStored(wallet(), sent, 'server-id').removed).toEqual(['server-id']);
});

test('a gym’s own tag stands for the same card that was scanned', () => {
  const look = { accent: '#000000', onAccent: '#ffffff', monogram: 'IY' };
  const gymTag = { orgId: 'yard', name: 'Iron Yard', data: 'code-a', format: 'code128', look } as const;
  const merged = mergeKeytags({ ...wallet(tag('a'), tag('b')), gyms: [gymTag] });
  expect(merged.own.map(({ id }) => id)).toEqual(['b']);
});

test('the codes that open doors are read from among the secrets', async () => {
  device.items.set('cv-last-person', 'ada');
  device.secrets.set('cv-keytags.ada', JSON.stringify(wallet(tag('a'))));
  const { getKeytags } = await import('./keytagStore');
  await vi.waitFor(() => expect(getKeytags()).toMatchObject([{ name: 'a' }]));
});

test.each([
  [{ text: 'MEMBER/7', type: 'qr' }, 'qr'],
  [{ text: '5901234123457', type: 'ean13' }, 'ean13'],
  [{ text: '5901234123458', type: 'ean13' }, 'code128'], // a wrong check digit can't be drawn as it was read
  [{ text: 'Müller', type: 'code39' }, undefined],
  [{ text: '', type: 'qr' }, undefined],
] as const)('%j is taken as %s', (read, format) => {
  expect(resolveCapture(read)?.format).toBe(format);
});
