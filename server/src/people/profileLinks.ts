import { randomUUID } from 'node:crypto';
import type {
  CreatorProfileLink,
  ProfileContentPage,
} from '@corvanta/shared/src/people/profile/CreatorProfileLink';
import { PROFILE_LINK_GROUP_TITLE_MAX_LENGTH } from '@corvanta/shared/src/people/profile/linkGroups';
import { isUuid } from '@corvanta/shared/src/utils/isUuid';
import { toOpenableAddress } from '@corvanta/shared/src/utils/toOpenableAddress';
import { showsSection } from '../access/showsSection.ts';
import { requireAccount } from '../account/accounts.ts';
import { authenticate } from '../account/authenticate.ts';
import { requirePerson } from '../account/requirePerson.ts';
import { answer } from '../api/answer.ts';
import { withAddresses } from '../api/content/content.ts';
import { readPage } from '../api/content/ownPictures.ts';
import type { ServerContext, ServerModule } from '../context.ts';
import { badInput, readChoice, readList, readOptionalText, readRecord, readText } from '../api/input.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { openMediaAssets } from '../uploads/mediaAssets.ts';
import { Refusal } from '../api/refusal.ts';
import { serve } from '../api/route.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

const MOST_LINKS = 100;
const unknownPage = () => new Refusal(404, 'This page is not there.', 'unknown_page');

/** What people point to on their profiles, and the pages that they have written there. */
export const profileLinks: ServerModule = {
  schema: `
    CREATE TABLE IF NOT EXISTS profile_links (
      link_id TEXT PRIMARY KEY,
      user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
      place INTEGER NOT NULL,
      clicks INTEGER NOT NULL DEFAULT 0,
      link TEXT NOT NULL
    ) STRICT;
    CREATE INDEX IF NOT EXISTS profile_links_by_user ON profile_links (user_id, place);`,

  routes: (api, context) => {
    const links = openProfileLinks(context);
    const readOwner = (request: Parameters<typeof authenticate>[0]) => {
      const { userId } = authenticate(request);
      const { creatorProfileId } = request.params as { creatorProfileId: string };
      return { userId, owner: requirePerson(context, userId, creatorProfileId) };
    };

    serve(api, 'getCreatorProfileLinks', (request) => {
      const { userId, owner } = readOwner(request);
      const isOwn = owner.userId === userId;
      const shown = showsSection(context, userId, owner, 'linkTree') ? links.list(owner.userId) : [];
      return answer(
        withAddresses(
          shown.filter(({ isActive }) => isOwn || isActive !== false),
          request,
        ),
      );
    });

    serve(api, 'updateCreatorProfileLinks', (request) => {
      const { userId, owner } = readOwner(request);
      if (owner.userId !== userId) throw new Refusal(404, 'This profile is not yours.', 'unknown_profile');
      links.replace(userId, readList(readRecord(request.body), 'links').map(readRecord));
      return answer(withAddresses(links.list(userId), request));
    });

    serve(api, 'registerCreatorProfileLinkClick', (request) => {
      const { userId, owner } = readOwner(request);
      const { linkId } = request.params as { linkId: string };
      if (showsSection(context, userId, owner, 'linkTree')) links.countClick(owner.userId, linkId);
      return answer();
    });

    serve(api, 'getCreatorProfileContentPage', (request) => {
      const { userId } = authenticate(request);
      const found = links.find((request.params as { linkId: string }).linkId);
      if (!found || found.link.linkType !== 'content') throw unknownPage();
      const owner = requireAccount(context, found.userId);
      const isShown = showsSection(context, userId, owner, 'linkTree') && found.link.isActive !== false;
      if (owner.userId !== userId && !isShown) throw unknownPage();
      const { title, subtitle, content, thumbnail } = found.link;
      const { creatorProfileId } = owner;
      const page: ProfileContentPage = { creatorProfileId, title, subtitle, content, thumbnail };
      return answer(withAddresses(page, request));
    });
  },
};

export const openProfileLinks = oncePerServer((context: ServerContext) => {
  const { database } = context;
  const assets = openMediaAssets(context);
  const list = database.prepare('SELECT link FROM profile_links WHERE user_id = ? ORDER BY place');
  const find = database.prepare('SELECT user_id, link FROM profile_links WHERE link_id = ?');
  const removeAll = database.prepare('DELETE FROM profile_links WHERE user_id = ?');
  const insert = database.prepare(
    'INSERT INTO profile_links (link_id, user_id, place, clicks, link) VALUES (?, ?, ?, ?, ?)',
  );
  const clicks = database.prepare('SELECT link_id, clicks FROM profile_links WHERE user_id = ?');
  const click = database.prepare(
    'UPDATE profile_links SET clicks = clicks + 1 WHERE user_id = ? AND link_id = ?',
  );
  const toLink = (row: Record<string, unknown>): CreatorProfileLink => {
    const link = JSON.parse(String(row.link)) as CreatorProfileLink;
    return { ...link, content: readPage(link.content) };
  };
  const listOf = (userId: string) => list.all(userId).map(toLink);

  const readLink = (
    userId: string,
    sent: Record<string, unknown>,
    known: ReadonlyMap<string, CreatorProfileLink>,
  ): CreatorProfileLink & { creatorProfileLinkId: string } => {
    const sentId = readOptionalText(sent, 'creatorProfileLinkId') ?? '';
    const before = known.get(sentId);
    const isFree = isUuid(sentId) && !find.get(sentId);
    const creatorProfileLinkId = before || isFree ? sentId : randomUUID();
    const linkType = readChoice(sent, 'linkType', ['external', 'content']);
    const isPage = linkType === 'content';
    const url = isPage ? `corvanta://pages/${creatorProfileLinkId}` : toOpenableAddress(sent.url);
    if (!url) throw badInput('url', 'is no address that can be opened');
    const groupTitle = readOptionalText(sent, 'groupTitle');
    if (groupTitle && groupTitle.length > PROFILE_LINK_GROUP_TITLE_MAX_LENGTH) {
      throw badInput('groupTitle', 'is too long');
    }
    const { mediaAssetId } = readRecord(sent.thumbnail ?? {});
    const kept = sent.removeThumbnail === true ? undefined : before?.thumbnail;
    const accentColor = readOptionalText(sent, 'accentColor');
    if (accentColor && !/^#[0-9a-f]{6}$/i.test(accentColor)) throw badInput('accentColor', 'is no colour');
    return {
      creatorProfileLinkId,
      linkType,
      url,
      title: readText(sent, 'title').trim(),
      subtitle: readOptionalText(sent, 'subtitle'),
      groupTitle,
      content: isPage ? readPage(readOptionalText(sent, 'content')) : undefined,
      iconName: readOptionalText(sent, 'iconName'),
      accentColor,
      promoCode: readOptionalText(sent, 'promoCode'),
      thumbnail: typeof mediaAssetId === 'string' ? assets.readPicture(userId, mediaAssetId) : kept,
      openMode: readChoice({ openMode: 'inApp', ...sent }, 'openMode', ['inApp', 'external']),
      layout: readChoice({ layout: 'standard', ...sent }, 'layout', ['standard', 'featured']),
      isActive: sent.isActive !== false,
    };
  };

  return {
    list: listOf,
    find(linkId: string) {
      const row = find.get(linkId);
      return row && { userId: String(row.user_id), link: toLink(row) };
    },
    countClick: (userId: string, linkId: string) => void click.run(userId, linkId),

    /** The whole list, in the order in which it was sent. A repeat leaves the same links. */
    replace(userId: string, sent: readonly Record<string, unknown>[]) {
      if (sent.length > MOST_LINKS) throw badInput('links', 'are too many');
      const known = new Map(listOf(userId).map((link) => [link.creatorProfileLinkId ?? '', link]));
      const links = sent.map((link) => readLink(userId, link, known));
      const counted = new Map(clicks.all(userId).map((row) => [row.link_id, Number(row.clicks)]));
      inTransaction(context, () => {
        removeAll.run(userId);
        for (const [place, link] of links.entries()) {
          const { creatorProfileLinkId: id } = link;
          const stored = JSON.stringify({ ...link, displayOrder: place });
          insert.run(id, userId, place, counted.get(id) ?? 0, stored);
        }
      });
    },
  };
});
