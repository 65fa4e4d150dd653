import type { RunPlanContentItem } from '@corvanta/shared/src/activity/run-plans/RunPlanContentItem';
import { expect, test } from 'vitest';
import { groupPlanContent } from './groupPlanContent';

const page = (id: string, displayOrder?: number): RunPlanContentItem => ({
  kind: 'Page',
  contentDocumentId: id,
  title: id,
  body: '',
  ...(displayOrder !== undefined && { displayOrder }),
});
const session = (key: string, title: string): RunPlanContentItem => ({
  kind: 'Session',
  key,
  title,
  body: '',
});

test('pages come in their order, and of two texts about the same run the later one counts', () => {
  const content = groupPlanContent([
    page('second', 2),
    page('first'),
    page('', 1),
    page('third', 2),
    session('easy', 'Old'),
    session('', 'About nothing'),
    session('easy', 'New'),
    { kind: 'Link', url: '', title: 'Nowhere' },
  ]);
  expect(content.pages.map(({ title }) => title)).toEqual(['first', 'second', 'third']);
  expect([...content.sessions.values()].map(({ title }) => title)).toEqual(['New']);
  expect(content.links).toEqual([]);
});
