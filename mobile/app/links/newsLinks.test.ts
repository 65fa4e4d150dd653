import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseWhatsNew } from '@corvanta/shared/src/onboarding/whats-new/parseWhatsNew';
import { isIconName } from '#/components/type/isIconName';
import { expect, it } from 'vitest';
import { readBook } from '../../../server/src/chat/questions/readBook';
import { screenAddresses, tabAddresses } from '../addresses.generated';

const addresses = Object.values({ ...screenAddresses, ...tabAddresses }).map(({ path }) => `/${path}`);
const FOLDER = join(import.meta.dirname, '../../../content/whats-new');
const files = ['live', 'preview', 'es/live'].flatMap((channel) =>
  readdirSync(join(FOLDER, channel)).map((name) => `${channel}/${name}`),
);

it.each(files)('the news in %s is well written, and every link leads somewhere', (file) => {
  const { value, errors } = parseWhatsNew(readFileSync(join(FOLDER, file), 'utf8'));
  const items = [...(value?.features ?? []), ...(value?.alsoNew?.items ?? [])];
  expect(errors).toEqual([]);
  expect(file).toContain(`/${value?.release}.md`);
  expect(items.filter(({ icon }) => !isIconName(icon))).toEqual([]);
  expect(items.filter(({ link }) => link && !addresses.includes(link))).toEqual([]);
});

it('every page that the coach’s answers lead to is there', () => {
  const pages = [...readBook().values()].flatMap(({ page }) => page ?? []);
  expect(pages.filter((page) => !addresses.includes(`/${page}`))).toEqual([]);
});
