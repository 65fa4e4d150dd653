import type { CoachingRelationshipAdherenceStatusEnum } from '../api/valueSets/coachingRelationshipAdherenceStatusEnum.generated.ts';
import { type Phrase, phrase } from '../localization/phrase.ts';
import { COACHING_LABELS } from './coachingCopy.ts';

export type ClientStatusKey = CoachingRelationshipAdherenceStatusEnum | 'NONE';

export const CLIENT_STATUS_COPY: Readonly<Record<ClientStatusKey, { label: Phrase; hint: Phrase }>> = {
  ON_TRACK: { label: phrase('On track'), hint: phrase('80%+ of goal pace over the last 7 days') },
  ATTENTION: { label: phrase('Attention'), hint: phrase('50-79% of goal pace over the last 7 days') },
  ISSUES: { label: phrase('Issues'), hint: phrase('Under 50% of goal pace over the last 7 days') },
  NONE: { label: phrase('Not scored yet'), hint: phrase('No counted goal has a full week yet') },
};

/** Those who need their coach come first. */
export const CLIENT_STATUS_ORDER: readonly ClientStatusKey[] = ['ISSUES', 'ATTENTION', 'ON_TRACK', 'NONE'];

export type ClientTone = 'success' | 'warning' | 'danger' | 'neutral';

const TONES: Readonly<Record<ClientStatusKey, ClientTone>> = {
  ON_TRACK: 'success',
  ATTENTION: 'warning',
  ISSUES: 'danger',
  NONE: 'neutral',
};

interface Scored {
  adherenceStatus?: string | null;
  adherencePercent?: number | null;
  pacePercent?: number | null;
}

/** A newer server's status counts as none. */
export const clientStatusKey = (status: string | null | undefined): ClientStatusKey =>
  CLIENT_STATUS_ORDER.find((key) => key === status) ?? 'NONE';

export const clientStatus = (status: string | null | undefined) => {
  const key = clientStatusKey(status);
  return { key, tone: TONES[key], ...CLIENT_STATUS_COPY[key] };
};

interface ToneColors {
  success: string;
  warning: string;
  danger: string;
  textTertiary: string;
}

export function clientStatusColor(key: ClientStatusKey, colors: ToneColors): string {
  const tone = TONES[key];
  return tone === 'neutral' ? colors.textTertiary : colors[tone];
}

export function countByStatus(entries: readonly Scored[]): Record<ClientStatusKey, number> {
  const counts = { ON_TRACK: 0, ATTENTION: 0, ISSUES: 0, NONE: 0 };
  for (const { adherenceStatus } of entries) counts[clientStatusKey(adherenceStatus)] += 1;
  return counts;
}

export function sortByStatus<Entry extends Scored>(entries: readonly Entry[]): Entry[] {
  const rank = ({ adherenceStatus }: Scored) => CLIENT_STATUS_ORDER.indexOf(clientStatusKey(adherenceStatus));
  const percent = ({ adherencePercent }: Scored) => adherencePercent ?? Number.MAX_VALUE;
  return entries.toSorted((one, other) => rank(one) - rank(other) || percent(one) - percent(other));
}

export const formatAdherence = (percent: number | null | undefined): string | null =>
  percent === null || percent === undefined || Number.isNaN(percent) ? null : `${Math.round(percent)}%`;

export function clientStatusWithPace({ adherenceStatus, pacePercent }: Scored): Phrase {
  const { key, label } = clientStatus(adherenceStatus);
  return key === 'NONE' ? label : COACHING_LABELS.statusWithPace(label, pacePercent);
}

export function clientPaceBasis({ adherenceStatus, pacePercent }: Scored): Phrase {
  const { key, hint } = clientStatus(adherenceStatus);
  return key === 'NONE' || pacePercent === null || pacePercent === undefined
    ? hint
    : COACHING_LABELS.paceBasis(pacePercent);
}
