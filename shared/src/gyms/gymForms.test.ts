import { describe, expect, test } from 'vitest';
import type { AddressState } from './addressState.ts';
import { createBlocker, type CreateOrgDraft, createOrgRequest, draftSlug } from './createOrgDraft.ts';
import type { OrgDetail } from './OrgDetail.ts';
import { parseFloorCapacity } from './orgFields.ts';
import { type SettingsDraft, settingsBlocker, settingsDraftFrom, settingsPatch } from './settingsDraft.ts';

const IDLE: AddressState = { status: 'idle' };
const NEW: CreateOrgDraft = {
  name: 'Iron & Oak Gym',
  shortName: '',
  slug: '',
  niche: 'STRENGTH',
  city: ' Port Alder ',
  region: '',
  brandAccent: '#ABCDEF',
  monogram: 'a.b-c d',
  floorCapacity: '',
};

test('a new gym is asked for with what can be read, and its name gives the address', () => {
  expect(createOrgRequest(NEW, { timeZone: 'America/Chicago' })).toEqual({
    name: 'Iron & Oak Gym',
    timeZone: 'America/Chicago',
    slug: 'iron-and-oak-gym',
    niche: 'STRENGTH',
    city: 'Port Alder',
    brandAccent: '#abcdef',
    monogram: 'ABC',
  });
  expect(createOrgRequest({ ...NEW, monogram: '--' }, { timeZone: 'UTC' })).not.toHaveProperty('monogram');
  expect(draftSlug({ name: 'Café Norte', slug: ' ' })).toBe('caf-norte');
});

const taken = (slug: string): AddressState => ({ status: 'taken', slug, reason: { source: 'Taken.' } });

test.each<[string, Partial<CreateOrgDraft>, AddressState, string | undefined]>([
  [
    'a blank name comes first',
    { name: ' ' },
    taken('iron-and-oak-gym'),
    'Give your gym a name to create it.',
  ],
  [
    'an address of signs only',
    { slug: '!!!' },
    IDLE,
    'The public address needs at least 3 letters or numbers.',
  ],
  [
    'a name in another script',
    { name: '体育馆' },
    IDLE,
    'The public address needs at least 3 letters or numbers.',
  ],
  ['a taken address', {}, taken('iron-and-oak-gym'), 'Taken.'],
  ['what was taken before the address changed', {}, taken('iron-and-oak'), undefined],
  ['an address that couldn’t be checked', {}, { status: 'failed', slug: 'iron-and-oak-gym' }, undefined],
  ['a capacity of words', { floorCapacity: 'many' }, IDLE, 'Floor capacity is a number of people, like 80.'],
  [
    'a colour that can’t be read',
    { brandAccent: '#12' },
    IDLE,
    'The color is # and six digits or letters up to F, like #0F766E.',
  ],
])('creating is held up by %s, or not', (_what, draft, address, reason) => {
  expect(createBlocker({ ...NEW, ...draft }, address)?.source).toBe(reason);
});

test('a floor holds a whole number of people, or nobody has told', () => {
  expect(parseFloorCapacity(' 1,200 ')).toEqual({ value: 1200 });
  expect(parseFloorCapacity('')).toEqual({});
  for (const typed of ['0', '12.5', '-3', '99999999'])
    expect(parseFloorCapacity(typed)).toHaveProperty('error');
});

const LOGO = 'data:image/png;base64,AAAA';
const ORG: OrgDetail = {
  orgId: 'org',
  slug: 'oak-hall',
  name: 'Oak Hall',
  shortName: 'Oak',
  niche: 'STRENGTH',
  brandAccent: '#14b8a6',
  brandOnAccent: '#171717',
  monogram: 'OH',
  timeZone: 'America/Chicago',
  floorCapacity: 0,
  rules: {} as OrgDetail['rules'],
  setup: {} as OrgDetail['setup'],
};
const patch = (org: Partial<OrgDetail>, changes: Partial<SettingsDraft>) => {
  const detail = { ...ORG, ...org };
  return settingsPatch(detail, { ...settingsDraftFrom(detail), ...changes });
};

describe('settings send only what has changed', () => {
  const kit = { accent: '#14b8a6', onAccent: '#171717', accentLight: '#ccfbf1', font: 'Slab' };
  test.each<[string, Partial<OrgDetail>, Partial<SettingsDraft>, object]>([
    ['nothing', {}, {}, {}],
    ['the case of the colour', {}, { brandAccent: '#14B8A6' }, {}],
    ['a cleared capacity', { floorCapacity: 120 }, { floorCapacity: '' }, { floorCapacity: 0 }],
    ['a capacity of words', { floorCapacity: 120 }, { floorCapacity: 'abc' }, {}],
    ['an emptied text', { city: 'Millbrook' }, { city: ' ' }, { city: '' }],
    ['a colour without a kit', {}, { brandAccent: '#000000' }, { brandAccent: '#000000' }],
    [
      'a colour in a kit, whose other parts stay',
      { brand: { kit, story: 'Old' } },
      { brandAccent: '#000000' },
      {
        brandAccent: '#000000',
        brand: { kit: { accent: '#000000', onAccent: '#fbf9f4', font: 'Slab' }, story: 'Old' },
      },
    ],
    ['a first logo', {}, { logo: LOGO }, { brand: { logo: LOGO, mark: LOGO } }],
    ['the last of the brand', { brand: { logo: LOGO, mark: LOGO } }, { logo: '' }, { clearBrand: true }],
  ])('%s', (_what, org, changes, sent) => expect(patch(org, changes)).toEqual(sent));

  test('the gym’s own address never blocks, another one may', () => {
    const draft = settingsDraftFrom(ORG);
    expect(settingsBlocker(draft, taken('oak-hall'), 'oak-hall')).toBeUndefined();
    expect(settingsBlocker({ ...draft, slug: 'elm' }, taken('elm'), 'oak-hall')?.source).toBe('Taken.');
    expect(settingsBlocker({ ...draft, brandAccent: 'teal' }, IDLE, 'oak-hall')).toBeDefined();
  });
});
