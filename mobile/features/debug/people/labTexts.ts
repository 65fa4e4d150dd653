import type { DeviceEntry, SeenAddress, UserLab } from '@corvanta/shared/src/account/UserLab';
import { agoLabel } from '@corvanta/shared/src/gyms/agoLabel';
import type { Translate } from '@corvanta/shared/src/localization/phrase';

/** An address, and where it is if that is known. */
export function placeLabel(ip: SeenAddress | undefined): string {
  if (!ip) return '—';
  const { city, countryCode, country, isPrivate } = ip.location ?? {};
  const place = [city, countryCode ?? country].filter(Boolean).join(', ');
  if (place) return `${place} · ${ip.ip}`;
  return isPrivate ? `${ip.ip} (local)` : ip.ip;
}

/** A device as its row shows it. */
export function describeDevice(device: DeviceEntry, t: Translate, now = Date.now()) {
  const { deviceName, platform, appVersion, ip, isRevoked, lastUsedAt } = device;
  const state = isRevoked ? t('Revoked') : t('Active', 'a device');
  return {
    label: deviceName || platform,
    value: [appVersion && `v${appVersion}`, placeLabel(ip)].filter(Boolean).join(' · '),
    hint: [state, lastUsedAt && t('used {ago}', { ago: agoLabel(lastUsedAt, now) }, 'a device')]
      .filter(Boolean)
      .join(' · '),
    isMuted: isRevoked,
  };
}

export const SOURCES: Readonly<Record<UserLab['ipSources'][number]['source'], string>> = {
  refreshToken: 'Signing in, and sessions',
  appToken: 'Devices that sign in by themselves',
  anonymousSession: 'Before they had an account',
  inviteRedemption: 'An invitation that they took up',
};

/** Everything that the sheet shows, for a message or a ticket. */
export const copyOfAll = (
  name: string | undefined,
  sections: readonly [title: string, rows: readonly LabLine[]][],
) =>
  [name, ...sections.map(([title, rows]) => [title, ...rows.map(toLine)].join('\n'))]
    .filter(Boolean)
    .join('\n\n');

export interface LabLine {
  label: string;
  value: string;
  hint?: string;
}

const toLine = ({ label, value, hint }: LabLine) => `${label}: ${value}${hint ? ` (${hint})` : ''}`;
