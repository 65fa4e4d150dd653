import { GARMIN_AI_NOTICE as NOTICE } from '@corvanta/shared/src/health/garminAiNotice';
import { expect, test } from 'vitest';
import { splitGarminAiNotice } from './splitGarminAiNotice';

test.each([
  [`You slept well. ${NOTICE}`, { body: 'You slept well.', notice: NOTICE }],
  [`${NOTICE} And again: ${NOTICE}`, { body: `${NOTICE} And again:`, notice: NOTICE }],
  [' plain ', { body: ' plain ' }],
  [undefined, { body: '' }],
])('%s', (text, parts) => {
  expect(splitGarminAiNotice(text)).toEqual(parts);
});
