import type { CreatorProfileLink } from '@corvanta/shared/src/people/profile/CreatorProfileLink';
import { PROFILE_SECTION } from '@corvanta/shared/src/people/profile/profileSections';
import { CONTENT_HOST } from '@corvanta/shared/src/media/contentHost';
import { changeAccount, findAccount } from '../account/accounts.ts';
import type { ServerContext } from '../context.ts';
import { openProfileLinks } from '../people/profileLinks.ts';

const EVERYTHING = Object.values(PROFILE_SECTION).reduce((sum, bit) => sum + bit, 0);

const text = (words: string) => ({ type: 'text', text: words });
const paragraph = (words: string) => ({ type: 'paragraph', content: [text(words)] });
const heading = (words: string) => ({ type: 'heading', attrs: { level: 2 }, content: [text(words)] });
const list = (...lines: string[]) => ({
  type: 'bulletList',
  content: lines.map((line) => ({ type: 'listItem', content: [paragraph(line)] })),
});

const MORNINGS = {
  type: 'doc',
  content: [
    paragraph(
      'I have trained at six in the morning for four years. Nobody is born for it. This is what helped.',
    ),
    heading('The evening before'),
    list(
      'Pack the bag and put it in front of the door.',
      'Write down the first exercise, so that you begin.',
    ),
    {
      type: 'image',
      attrs: {
        src: `${CONTENT_HOST}dishes/grainBowl-recommended.webp`,
        alt: 'A bowl with grains and vegetables',
      },
    },
    heading('The first ten minutes'),
    paragraph('A glass of water, two easy sets, and music that you would never admit to.'),
    {
      type: 'blockquote',
      content: [paragraph('If it still feels wrong after ten minutes, go home. I never have.')],
    },
  ],
};

/** By handle: what people point to. Everybody else points to nothing. */
const LINKS: Readonly<Record<string, readonly CreatorProfileLink[]>> = {
  'mia.torres': [
    {
      title: 'How I train before work',
      subtitle: 'Four years of mornings on one page',
      url: '',
      linkType: 'content',
      layout: 'featured',
      content: JSON.stringify(MORNINGS),
    },
    {
      title: 'Chalk and straps',
      subtitle: 'What I use myself',
      url: 'https://shop.example.com/mia',
      linkType: 'external',
      iconName: '🏋️‍♀️',
      accentColor: '#2FBF71',
      groupTitle: 'Discounts',
      promoCode: 'MIA10',
    },
    {
      title: 'Oats by the kilo',
      url: 'https://oats.example.com',
      linkType: 'external',
      iconName: '🥣',
      groupTitle: 'Discounts',
      promoCode: 'MORNINGS',
      openMode: 'external',
    },
  ],
  noahweber: [
    { title: 'My next race', url: 'https://hills.example.com/half', linkType: 'external', iconName: '⛰️' },
  ],
};

/** Gives two of the neighbours a profile with links: one with everything, one with a single link. */
export function giveProfilePages(context: ServerContext) {
  const links = openProfileLinks(context);
  for (const [userName, theirs] of Object.entries(LINKS)) {
    const account = findAccount(context, { column: 'user_name', value: userName });
    if (!account || links.list(account.userId).length > 0) continue;
    links.replace(
      account.userId,
      theirs.map((link) => ({ ...link })),
    );
    const { settings } = account;
    const creatorProfile = { ...settings.creatorProfile, profileVisibility: EVERYTHING };
    changeAccount(context, account.userId, { settings: { ...settings, creatorProfile } });
  }
}
