import { readGarminError } from './readGarminError';

type Sent<Result> = { outcome: 'sent'; result: Result } | { outcome: 'declined' };

/** Sends nothing before the person has agreed that it is copied. The server may have forgotten that they did. */
export async function sendWithTransferConsent<Result>(
  alreadyAgreed: boolean,
  askToAgree: () => Promise<boolean>,
  send: (consentToTransfer: boolean) => Promise<Result>,
): Promise<Sent<Result>> {
  if (alreadyAgreed) {
    try {
      return { outcome: 'sent', result: await send(false) };
    } catch (failure) {
      if (readGarminError(failure)?.code !== 'garmin_transfer_consent_required') throw failure;
    }
  }
  return (await askToAgree()) ? { outcome: 'sent', result: await send(true) } : { outcome: 'declined' };
}
