import { onAccentFor } from '@corvanta/shared/src/gyms/onAccentFor';
import { BRAND_COLORS } from '@corvanta/shared/src/gyms/brandColours.table';
import type { GymNiche } from '@corvanta/shared/src/gyms/gymNiches';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { gymContextId } from '../../world/gymContextId';
import type { LaunchedGym, ShareKey } from '../../world/GymWorld';
import { AUTO_LOCK } from '../autoLock';
import { IMPORT_RESULT } from './importSources.table';
import { DEFAULT_DOORS, type DoorDraft, PLAN_OPTIONS, type PlanOption } from './planOptions.table';
import { seedGymDemo } from './seedGymDemo';

/** The answers to the four steps of a trial gym. */
export interface GymSetupDraft {
  name: string;
  city: string;
  niche: GymNiche | null;
  brandColor: string;
  /** Members come along from another system, or the gym begins with its plans. */
  setupPath: 'import' | 'plans';
  importSource: string | null;
  imported: boolean;
  /** By plan: whether it is offered. */
  tiers: Readonly<Record<string, boolean>>;
  planOptions: readonly PlanOption[];
  website: string;
  brandDomain: string | null;
  brandAccent: string | null;
  wordmark: string | null;
  tagline: string | null;
  waiver: boolean;
  stripeConnected: boolean;
  dailyPayouts: boolean;
  smartRetries: boolean;
  tapToPay: boolean;
  doors: readonly DoorDraft[];
}

export const emptyDraft = (): GymSetupDraft => ({
  name: '',
  city: '',
  niche: null,
  brandColor: BRAND_COLORS[0],
  setupPath: 'import',
  importSource: null,
  imported: false,
  tiers: { unlimited: true, threeX: true, dropIn: false },
  planOptions: PLAN_OPTIONS,
  website: '',
  brandDomain: null,
  brandAccent: null,
  wordmark: null,
  tagline: null,
  waiver: true,
  stripeConnected: false,
  dailyPayouts: true,
  smartRetries: true,
  tapToPay: true,
  doors: DEFAULT_DOORS.map((door) => ({ ...door })),
});

const SHORTEST_NAME = 2;
const isNamed = (text: string) => text.trim().length >= SHORTEST_NAME;

/** What is still missing in a step, or null. */
export function stepBlocker(step: number, draft: GymSetupDraft): Phrase | null {
  switch (step) {
    case 0:
      if (!isNamed(draft.name)) return phrase('Add your gym name');
      if (!isNamed(draft.city)) return phrase('Add your city');
      return draft.niche ? null : phrase('Pick what you teach');
    case 1:
      if (draft.setupPath === 'plans') {
        return Object.values(draft.tiers).some(Boolean) ? null : phrase('Turn on at least one plan');
      }
      if (!draft.importSource) return phrase('Choose where your members are now');
      return draft.imported ? null : phrase('Run the import');
    case 2:
      return draft.stripeConnected ? null : phrase('Connect Stripe to take payments');
    case 3:
      return draft.doors.some(({ paired }) => paired) ? null : phrase('Pair at least one door');
    default:
      return null;
  }
}

export const canContinue = (step: number, draft: GymSetupDraft) => stepBlocker(step, draft) === null;

/** What is found out about a chain from its website. */
export interface GymBrand {
  domain: string;
  name: string;
  city: string;
  primary: string;
  accent: string;
  wordmark: string;
  tagline: string;
  tiers: readonly PlanOption[];
  doors: readonly string[];
}

export const applyBrandToDraft = (draft: GymSetupDraft, brand: GymBrand): GymSetupDraft => ({
  ...draft,
  website: brand.domain,
  brandDomain: brand.domain,
  name: brand.name,
  city: brand.city,
  niche: 'club',
  brandColor: brand.primary,
  brandAccent: brand.accent,
  wordmark: brand.wordmark,
  tagline: brand.tagline,
  setupPath: 'plans',
  planOptions: brand.tiers,
  tiers: Object.fromEntries(brand.tiers.map(({ id }) => [id, true])),
  doors: brand.doors.map((name, index) => ({
    name,
    paired: false,
    rule: index === 0 ? 'relock5s' : 'staffedHours',
  })),
});

const LONGEST_SHORT_NAME = 18;

/** The trial gym that the answers make. `taken` are the ids of the gyms that are there. */
export function buildGymFromDraft(draft: GymSetupDraft, taken: readonly string[]): LaunchedGym {
  const gymId = freeId(draft.name, taken);
  const name = draft.name.trim().replace(/\s+/g, ' ');
  const shortName = name.length <= LONGEST_SHORT_NAME ? name : name.split(' ').slice(0, 2).join(' ');
  const { floor, openedLabel, ...seeded } = seedGymDemo(draft, gymId);
  const isImported = draft.setupPath === 'import';
  return {
    ...seeded,
    openedLabel,
    gym: {
      id: gymId,
      name,
      shortName,
      brandColor: draft.brandColor,
      city: draft.city.trim(),
      shares: sharesOf(draft.niche),
      floor,
      ...(draft.niche === 'club' && { club: true }),
      ...(draft.brandDomain !== null && {
        onBrandText: onAccentFor(draft.brandColor),
        ...(draft.brandAccent !== null && { accentColor: draft.brandAccent }),
        ...(draft.wordmark !== null && { wordmark: draft.wordmark }),
        ...(draft.tagline !== null && { tagline: draft.tagline }),
      }),
    },
    doors: draft.doors
      .filter(({ paired }) => paired)
      .map(({ name: door, rule }, index) => ({
        id: `${gymId}-door-${index}`,
        gymId,
        name: door,
        distanceFt: 0,
        staffCanUnlock: rule === 'relock5s',
        autoLock: AUTO_LOCK[rule],
      })),
    context: { kind: 'gym', id: gymContextId(gymId), gymId, name, role: 'OWNER' },
    importedMembers: isImported && draft.imported ? IMPORT_RESULT.matched : 0,
    setup: {
      stripeConnected: draft.stripeConnected,
      dailyPayouts: draft.dailyPayouts,
      smartRetries: draft.smartRetries,
      tapToPay: draft.tapToPay,
      waiver: draft.waiver,
      tiers: draft.tiers,
      importSource: isImported ? draft.importSource : null,
    },
  };
}

function freeId(name: string, taken: readonly string[]): string {
  const base =
    name
      .toLowerCase()
      .replace(/[^a-z0-9]+/g, '-')
      .replace(/^-|-$/g, '') || 'gym';
  let id = base;
  for (let number = 2; taken.includes(id); number++) id = `${base}-${number}`;
  return id;
}

function sharesOf(niche: GymNiche | null): readonly ShareKey[] {
  if (niche === 'club') return ['checkIns'];
  return ['checkIns', niche === 'bjj' || niche === 'mma' ? 'matHours' : 'lifts'];
}
