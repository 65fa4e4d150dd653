import { expect, test } from 'vitest';
import { errorMessage, isActivityStillSaving, isGarminAiConsentRequired } from './vaviMagic';

test.each([
  [{ error: { data: { code: 'garmin_ai_consent_required' } } }, true, false],
  [{ error: { errors: ['garmin_ai_consent_required'] } }, true, false],
  [{ error: { data: { code: 'fitness_activity_required' } } }, false, true],
  [{ error: 'garmin_ai_consent_required' }, false, false],
  [null, false, false],
])('knows why %j was refused', (failure, needsConsent, isSaving) => {
  expect([isGarminAiConsentRequired(failure), isActivityStillSaving(failure)]).toEqual([
    needsConsent,
    isSaving,
  ]);
});

test.each([
  [{ error: { message: 'Too large.' }, message: 'Request failed' }, 'Too large.'],
  [{ error: '  No signal ' }, 'No signal'],
  [{ error: { message: ' ' }, message: '' }, 'Try again.'],
  [undefined, 'Try again.'],
])('says of %j', (failure, words) => expect(errorMessage(failure, 'Try again.')).toBe(words));
