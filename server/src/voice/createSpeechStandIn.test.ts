import { expect, test } from 'vitest';
import { createSpeechStandIn } from './createSpeechStandIn.ts';

test('a new connection repeats no answer of the one before', () => {
  const answers: unknown[] = [];
  for (const _connection of ['first', 'second']) {
    const standIn = createSpeechStandIn(({ type, response }) => {
      if (type === 'response.created') answers.push((response as { id: string }).id);
    });
    standIn.hear({ type: 'response.create', response: {} });
  }
  expect(new Set(answers).size).toBe(2);
});
