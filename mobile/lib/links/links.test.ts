import { afterEach, expect, test, vi } from 'vitest';
import { device, wipeDevice } from '#/platform/storage/device.node';
import * as appInfo from '#/platform/app-info/appInfo';
import { parseClaimFromUrl } from './claimLinks';
import { deriveDevWebBaseUrl } from './deriveDevWebBaseUrl';
import { parseSquadJoinCode } from './squadLinks';
import { readInstallReferrerLinks, squadLinkFromInstallReferrer } from './installReferrer';
import { normalizeIncomingPath } from './normalizeIncomingPath';
import { buildPartnerShareLink, parsePartnerCodeFromUrl } from './partnerInvite';
import { webPageAddress } from './webPageAddress';

afterEach(() => vi.restoreAllMocks());

test.each([
  ['/squads/shared/ab12/', 'squads/ab12'],
  ['squads/lifter/ab12/app?x=1', 'squads/ab12?x=1'],
  ['squads/id/7f', 'squads/id/7f'],
  ['squads/abc', 'squads/abc'],
  ['ps/ab12cd?ref=x', 'workout?ref=x&partnerSessionCode=AB12CD'],
  ['ps/ab1', 'ps/ab1'],
  ['ps/%E0%A4', 'ps/%E0%A4'],
  ['meal-plans/lifter/My%20Plan?a=1', 'meal-plans/My%20Plan?a=1'],
  ['meal-plans/%20', 'meal-plans/%20'],
  ['w/runa/leg-day', 'w/leg-day'],
  ['w/123', 'w/123'],
  ['f/123', 'e/123'],
  ['u/lifter', 'creator/lifter'],
  ['@lifter', 'creator/@lifter'],
  ['@', '@'],
  ['recipes/runa/soup', 'recipes/soup'],
  ['recipes/%40lifter', 'creator/@lifter'],
  ['recipes/maker', 'recipes/maker'],
  ['?a=1', '?a=1'],
  ['///', ''],
  ['w/1?a=1?b=2', 'w/1?a=1'],
])('%s leads to %s', (incoming, expected) => {
  expect(normalizeIncomingPath(incoming)).toBe(expected);
});

test.each([
  [`${buildPartnerShareLink('AB12CD')}?from=qr`, 'AB12CD'],
  ['ps/ab12', 'AB12'],
  ['https://corvanta.example/tips/ab12', null],
  ['https://corvanta.example/ps/ab12-cd', null],
  ['https://corvanta.example/ps/abc', null],
])('the code in %s is %s', (link, code) => {
  expect(parsePartnerCodeFromUrl(link)).toBe(code);
});

test.each([
  ['https://corvanta.example/u/@lifter?claim=AB-12#top', { claimCode: 'AB-12', profileParam: '@lifter' }],
  ['corvanta://@lifter?x=1&claim=abcd', { claimCode: 'abcd', profileParam: '@lifter' }],
  ['https://corvanta.example/w/1?claim=abcd', { claimCode: 'abcd', profileParam: null }],
  ['https://corvanta.example/u/@lifter?claim=abc', null],
  ['https://corvanta.example/u/@lifter?claim=%E0%A4%A', null],
])('%s claims %o', (link, expected) => {
  expect(parseClaimFromUrl(link)).toEqual(expected);
});

test.each([
  ['utm=x&cv_squad=Ab12-x&cv_ref=lifter7', 'corvanta://squads/lifter7/Ab12-x'],
  ['cv_squad=ab12', 'corvanta://squads/shared/ab12'],
  ['cv_squad=ab12&cv_ref=id', null],
  ['cv_ref=lifter', null],
])('an installation from "%s" brings %s', (referrer, expected) => {
  expect(squadLinkFromInstallReferrer(referrer)).toBe(expected);
});

test('the install referrer is read once, and again when reading it failed', async () => {
  wipeDevice();
  const read = vi.spyOn(appInfo, 'getInstallReferrer').mockRejectedValueOnce(new Error('no store'));
  read.mockResolvedValue('cv_squad=ab12');
  expect(await readInstallReferrerLinks()).toEqual([]);
  expect(await readInstallReferrerLinks()).toEqual(['corvanta://squads/shared/ab12']);
  expect(await readInstallReferrerLinks()).toEqual([]);
  expect(read).toHaveBeenCalledTimes(2);
  expect(device.plain.size).toBe(1);
});

test.each([
  ['http://192.168.0.2:5000/api', 'http://192.168.0.2:3000'],
  ['https://dev.example:8443/api/', 'https://dev.example'],
  ['no address', null],
])('the pages beside %s are at %s', (api, expected) => {
  expect(deriveDevWebBaseUrl(api)).toBe(expected);
});

test.each([
  ['https://example.org', 'load'],
  ['MAILTO:a@example.org', 'handOver'],
  ['tel:+1', 'handOver'],
  ['javascript:alert(1)', 'refuse'],
  ['intent://x#Intent;end', 'refuse'],
  ['//example.org', 'refuse'],
])('a page inside the app treats %s with: %s', (url, expected) => {
  expect(webPageAddress(url)).toBe(expected);
});

test.each([
  ['ab12', 'ab12'],
  ['https://corvanta.example/squads/ab12?x=1', 'ab12'],
  ['https://corvanta.example/squads/lifter/ab12/app', 'ab12'],
  ['https://corvanta.example/squads/id/7f7f', null],
  ['https://corvanta.example/recipes/ab12', null],
])('an invitation to a squad, pasted as %s, is read as %s', (text, code) => {
  expect(parseSquadJoinCode(text)).toBe(code);
});
