import { randomUUID } from 'node:crypto';
import { BlockList, isIPv6 } from 'node:net';
import type { SQLOutputValue } from 'node:sqlite';
import type { DeviceEntry, SeenAddress, UserLab } from '@corvanta/shared/src/account/UserLab';
import type { UserLabIpSourcesEnum as Source } from '@corvanta/shared/src/api/valueSets/userLabIpSourcesEnum.generated';
import type { FastifyRequest } from 'fastify';
import type { ServerContext } from '../context.ts';

/** What is known of the devices on which people have signed in. Whether one still may is in `app_tokens` alone. */
export const devicesSchema = `
  CREATE TABLE IF NOT EXISTS known_devices (
    app_token_id TEXT PRIMARY KEY,
    user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    device_id TEXT NOT NULL,
    device_name TEXT,
    platform TEXT NOT NULL,
    app_version TEXT,
    ip TEXT NOT NULL,
    location TEXT,
    last_used_at INTEGER NOT NULL,
    UNIQUE (user_id, device_id)
  ) STRICT;
  CREATE TABLE IF NOT EXISTS seen_addresses (
    user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    source TEXT NOT NULL,
    ip TEXT NOT NULL,
    first_seen_at INTEGER NOT NULL,
    last_seen_at INTEGER NOT NULL,
    PRIMARY KEY (user_id, source)
  ) STRICT;`;

export interface Visit {
  ip: string;
  deviceName?: string | undefined;
  platform?: string | undefined;
  appVersion?: string | undefined;
  /** Nothing here looks up addresses: only made-up devices have a place. */
  location?: SeenAddress['location'];
}

const LONGEST_NAME = 80;

/** What a request tells of its device. */
export function visitOf({ ip, headers }: FastifyRequest, more: Partial<Visit> = {}): Visit {
  const read = (name: string) => {
    const value = headers[name];
    return typeof value === 'string' ? value : undefined;
  };
  return { ip, platform: read('x-app-platform'), appVersion: read('x-app-version'), ...more };
}

/** One entry for each person and device, whatever tokens it has had. A visit that tells less leaves what was known. */
export function noteDevice(context: ServerContext, userId: string, deviceId: string, visit: Visit) {
  const { deviceName, platform, appVersion, ip, location } = visit;
  context.database
    .prepare(
      `INSERT INTO known_devices VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?)
       ON CONFLICT (user_id, device_id) DO UPDATE SET
         device_name = coalesce(excluded.device_name, device_name),
         platform = CASE excluded.platform WHEN 'unknown' THEN platform ELSE excluded.platform END,
         app_version = coalesce(excluded.app_version, app_version),
         ip = excluded.ip, location = excluded.location, last_used_at = excluded.last_used_at`,
    )
    .run(
      randomUUID(),
      userId,
      deviceId,
      deviceName?.slice(0, LONGEST_NAME) ?? null,
      platform?.slice(0, LONGEST_NAME) ?? 'unknown',
      appVersion?.slice(0, LONGEST_NAME) ?? null,
      ip,
      location ? JSON.stringify(location) : null,
      context.now(),
    );
  noteAddress(context, userId, 'appToken', ip);
}

export function noteAddress({ database, now }: ServerContext, userId: string, source: Source, ip: string) {
  database
    .prepare(
      `INSERT INTO seen_addresses VALUES (?1, ?2, ?3, ?4, ?4)
       ON CONFLICT DO UPDATE SET ip = excluded.ip, last_seen_at = excluded.last_seen_at`,
    )
    .run(userId, source, ip, now());
}

export function readLab({ database }: ServerContext, userId: string): UserLab {
  const devices = database
    .prepare(
      `SELECT *, EXISTS (
         SELECT 1 FROM app_tokens WHERE user_id = known_devices.user_id AND device_id = known_devices.device_id
       ) AS may_enter
       FROM known_devices WHERE user_id = ? ORDER BY last_used_at DESC`,
    )
    .all(userId);
  const addresses = database
    .prepare('SELECT * FROM seen_addresses WHERE user_id = ? ORDER BY first_seen_at, rowid')
    .all(userId);
  return {
    appTokens: devices.map(toEntry),
    ipSources: addresses.map((row) => ({
      source: row.source as Source,
      ip: toAddress(row),
      lastUsedAt: toTime(row.last_seen_at),
    })),
    signupSource: (addresses[0]?.source as Source | undefined) ?? null,
  };
}

type Row = Record<string, SQLOutputValue>;

const toTime = (ms: SQLOutputValue | undefined) => new Date(Number(ms)).toISOString();

const toEntry = (row: Row): DeviceEntry => ({
  appTokenId: String(row.app_token_id),
  ...(row.device_name !== null && { deviceName: String(row.device_name) }),
  platform: String(row.platform),
  ...(row.app_version !== null && { appVersion: String(row.app_version) }),
  ip: toAddress(row),
  isRevoked: !row.may_enter,
  lastUsedAt: toTime(row.last_used_at),
});

const toAddress = ({ ip, location }: Row): SeenAddress => ({
  ip: String(ip),
  location: location ? (JSON.parse(String(location)) as object) : { isPrivate: isPrivate(String(ip)) },
});

const own = new BlockList();
for (const [address, bits] of [
  ['10.0.0.0', 8],
  ['127.0.0.0', 8],
  ['169.254.0.0', 16],
  ['172.16.0.0', 12],
  ['192.168.0.0', 16],
] as const) {
  own.addSubnet(address, bits);
}
own.addAddress('::1', 'ipv6');
own.addSubnet('fc00::', 7, 'ipv6');
own.addSubnet('fe80::', 10, 'ipv6');

/** In a home or an office, or this very machine. */
const isPrivate = (ip: string) => own.check(ip, isIPv6(ip) ? 'ipv6' : 'ipv4');
