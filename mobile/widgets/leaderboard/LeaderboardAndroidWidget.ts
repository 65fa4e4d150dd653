import { formatStatValue, getStatLabel } from '@corvanta/shared/src/people/leaderboardStats';
import { getT } from '#/lib/localization/chosenLanguage';
import { column, layers, picture, row, type WidgetElement, words } from '#/platform/widgets/widgetElements';
import { drawGlyph } from '../glyphs';
import { drawInvite, fillingWords, widgetFrame } from '../widgetParts';
import type { WidgetSize } from '../widgetSize';
import { buildWidgetPalette, type WidgetPalette } from '../widgetTheme';
import type { LeaderboardWidgetData, LeaderboardWidgetEntry } from './buildLeaderboardWidgetData';

const FEED = 'corvanta://feed';
const PODIUM = ['#E8B007', '#9AA3AF', '#E08A52'];
const ON_PODIUM = '#1A1916';
const ON_STAND = 3;

interface Drawn {
  data: LeaderboardWidgetData;
  palette: WidgetPalette;
}

/** Small, it says the person's own place; wider, who leads; higher, who follows. */
export function LeaderboardAndroidWidget(
  data: LeaderboardWidgetData,
  widgetSize: WidgetSize,
  across: number,
): WidgetElement {
  const palette = buildWidgetPalette(data.theme);
  if (data.status !== 'ready') return EmptyWidget(data, palette, widgetSize !== 'large');
  const t = getT();
  const drawn = { data, palette };
  const { entries, currentUserRank, scopeLabel, statType } = data;
  const topic = t('{people} · {stat}', { people: scopeLabel, stat: getStatLabel(statType) });
  const place = currentUserRank === null ? '' : t('You are number {rank}', { rank: currentUserRank });
  const frame = { palette, link: FEED, label: [topic, place].filter(Boolean).join('. ') };
  const about = words(topic, {
    size: 11,
    weight: '600',
    color: palette.secondaryText,
    align: 'center',
    lines: 2,
  });
  const isOnStand = entries.slice(0, ON_STAND).some(({ isCurrentUser }) => isCurrentUser);
  switch (widgetSize) {
    case 'small':
      return widgetFrame({ ...frame, gap: 6 }, OwnPlace(drawn, across), about);
    case 'medium':
      return widgetFrame(
        { ...frame, gap: 6 },
        row(
          { gap: 8, across: 'center' },
          about,
          !isOnStand && currentUserRank !== null && YouPill(currentUserRank, palette),
        ),
        PodiumRow(drawn, 'md'),
      );
    case 'large': {
      const isListed = entries.some(({ isCurrentUser }) => isCurrentUser);
      return widgetFrame(
        { ...frame, gap: 10 },
        about,
        PodiumRow(drawn, 'lg'),
        column({ width: 'fill', gap: 2 }, ...entries.slice(ON_STAND).map((entry) => RankRow(entry, drawn))),
        !isListed && currentUserRank !== null && YouPill(currentUserRank, palette),
      );
    }
  }
}

const linkOf = ({ creatorProfileId }: LeaderboardWidgetEntry) =>
  creatorProfileId ? `corvanta://creator/${creatorProfileId}` : FEED;
const firstName = ({ displayName }: LeaderboardWidgetEntry) => displayName.trim().split(/\s+/)[0] ?? '';
const valueOf = ({ statValue }: LeaderboardWidgetEntry, { data }: Drawn) =>
  formatStatValue(statValue, data.statType, data.measurementSystem);

/** Somebody's own place, or whoever leads while they have none. */
function OwnPlace({ data, palette }: Drawn, across: number) {
  const { currentUserRank, currentUserAvatarUrl, entries } = data;
  const leader = entries[0];
  const size = Math.round(across * 0.3);
  if (currentUserRank === null)
    return column(
      { gap: 6, across: 'center' },
      EntryAvatar(leader?.avatarUrl ?? null, size, palette, PODIUM[0]),
      leader && words(firstName(leader), { size: 14, weight: '700', color: palette.text }),
    );
  return column(
    { gap: 4, across: 'center' },
    EntryAvatar(currentUserAvatarUrl, size, palette, PODIUM[currentUserRank - 1]),
    words(`#${currentUserRank}`, { size: Math.round(across * 0.2), weight: '900', color: palette.text }),
  );
}

/** The photo lies over a figure, which stays where no photo arrives. */
function EntryAvatar(address: string | null, size: number, palette: WidgetPalette, ring?: string) {
  const avatar = layers(
    size,
    size,
    column(
      {
        width: size,
        height: size,
        radius: size / 2,
        along: 'center',
        across: 'center',
        background: palette.panel,
      },
      drawGlyph('person', palette.tertiaryText, Math.round(size * 0.55)),
    ),
    address !== null && picture(address, size),
  );
  if (!ring) return avatar;
  const around = size + 8;
  return column(
    {
      width: around,
      height: around,
      radius: around / 2,
      along: 'center',
      across: 'center',
      border: { width: 2, color: ring },
    },
    avatar,
  );
}

const RankChip = (rank: number, { panel }: WidgetPalette) =>
  row(
    { paddingAcross: 6, radius: 7, height: 14, across: 'center', background: PODIUM[rank - 1] ?? panel },
    words(String(rank), { size: 9, weight: '700', color: ON_PODIUM }),
  );

function YouPill(rank: number, { chip, chipText, accent }: WidgetPalette) {
  const t = getT();
  return row(
    { paddingAcross: 8, radius: 10, height: 20, gap: 4, across: 'center', background: chip, link: FEED },
    words(t('You'), { size: 10, weight: '700', color: chipText }),
    words(`#${rank}`, { size: 10, weight: '700', color: accent }),
  );
}

function PodiumPerson(entry: LeaderboardWidgetEntry, drawn: Drawn, scale: 'md' | 'lg') {
  const { palette } = drawn;
  const { rank, isCurrentUser, avatarUrl } = entry;
  const isFirst = rank === 1;
  const [first, others] = scale === 'lg' ? [60, 46] : [52, 40];
  return column(
    { width: 76, gap: 2, across: 'center', link: linkOf(entry), ...(!isFirst && { above: 16 }) },
    EntryAvatar(avatarUrl, isFirst ? first : others, palette, PODIUM[rank - 1]),
    RankChip(rank, palette),
    words(firstName(entry), {
      size: 11,
      weight: isCurrentUser ? '700' : '600',
      color: isCurrentUser ? palette.accentDark : palette.text,
    }),
    words(valueOf(entry, drawn), {
      size: isFirst ? 14 : 12,
      weight: '700',
      color: isFirst ? palette.accentDark : palette.secondaryText,
    }),
  );
}

/** The first stands between the second and the third. */
function PodiumRow(drawn: Drawn, scale: 'md' | 'lg') {
  const [first, second, third] = drawn.data.entries;
  return row(
    { gap: scale === 'lg' ? 18 : 16 },
    ...[second, first, third].map((entry) => entry && PodiumPerson(entry, drawn, scale)),
  );
}

function RankRow(entry: LeaderboardWidgetEntry, drawn: Drawn) {
  const { palette } = drawn;
  const { rank, isCurrentUser, avatarUrl, displayName } = entry;
  const { text, tertiaryText, accentDark, panel } = palette;
  const t = getT();
  const name = isCurrentUser ? t('{name} (You)', { name: firstName(entry) }) : displayName;
  return row(
    {
      width: 'fill',
      height: 30,
      gap: 8,
      paddingAcross: 6,
      across: 'center',
      radius: 10,
      link: linkOf(entry),
      ...(isCurrentUser && { background: panel }),
    },
    column(
      { width: 18 },
      words(String(rank), { size: 11, weight: '700', color: isCurrentUser ? accentDark : tertiaryText }),
    ),
    EntryAvatar(avatarUrl, 24, palette),
    fillingWords(name, { size: 12, color: text }),
    words(valueOf(entry, drawn), { size: 12, weight: '700', color: isCurrentUser ? accentDark : text }),
  );
}

function EmptyWidget({ status }: LeaderboardWidgetData, palette: WidgetPalette, isCompact: boolean) {
  const t = getT();
  const isSignedOut = status === 'signedOut';
  return drawInvite({
    palette,
    title: isSignedOut ? t('Sign in to compete') : t('No leaderboard yet'),
    subtitle: isSignedOut ? t('Open Corvanta to reconnect.') : t('Train this week to claim the top spot.'),
    call: isSignedOut ? t('Open Corvanta') : t('Start training'),
    link: isSignedOut ? 'corvanta://' : FEED,
    titleSize: isCompact ? 13 : 15,
  });
}
