import { expect, test } from 'vitest';
import { CURRENT_USER_ID } from './chatStore';
import { mergeMessages } from './mergeMessages';
import { message } from '../testing/madeUpChat';

const mine = { senderId: CURRENT_USER_ID };

test('the stored message takes the place of the row that waited for it, and of nobody else’s', () => {
  const waiting = message('tmp_1', { ...mine, status: 'sending', imageUri: 'file:photo', isWaiting: true });
  const stored = message('stored', { ...mine, clientMessageId: 'tmp_1', status: 'delivered' });
  const foreign = message('foreign', { clientMessageId: 'tmp_1' });
  expect(mergeMessages([waiting], [foreign]).map(({ id }) => id)).toEqual(['foreign', 'tmp_1']);
  const [row, ...others] = mergeMessages([waiting], [stored]);
  expect(others).toEqual([]);
  expect(row).toMatchObject({
    id: 'stored',
    status: 'delivered',
    imageUri: 'file:photo',
    clientMessageId: 'tmp_1',
  });
  expect(row?.isWaiting).toBeUndefined();
});

test('what is still on its way stays after what was written before it', () => {
  const waiting = ['tmp_1', 'tmp_2'].map((id, place) =>
    message(id, { ...mine, status: 'sending', createdAt: 1000 + place }),
  );
  const stored = message('stored', { ...mine, clientMessageId: 'tmp_1', createdAt: 5000 });
  expect(mergeMessages(waiting, [stored]).map(({ id }) => id)).toEqual(['stored', 'tmp_2']);
});

test('an older copy brings back neither a deleted text nor a tick', () => {
  const deleted = message('a', { deletedForEveryone: true, text: undefined });
  expect(mergeMessages([deleted], [message('a')])[0]).toMatchObject({ deletedForEveryone: true });
  expect(mergeMessages([deleted], [message('a')])[0]?.text).toBeUndefined();
  expect(mergeMessages([message('b', { status: 'read' })], [message('b')])[0]?.status).toBe('read');
  const hidden = message('c', { deletedFor: [CURRENT_USER_ID] });
  expect(mergeMessages([hidden], [message('c')])[0]?.deletedFor).toEqual([CURRENT_USER_ID]);
});
