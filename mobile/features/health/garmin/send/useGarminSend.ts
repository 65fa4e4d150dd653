import { useRef, useState } from 'react';
import { toast } from '#/components/toast/toast';
import { useLatest } from '#/hooks/useLatest';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { GarminJob, GarminJobOutcome } from './GarminJob';
import { describeGarminOutcome } from './garminOutcomes';
import { runGarminJob } from './runGarminJob';
import { sendWithTransferConsent } from './sendWithTransferConsent';

export type GarminSendState =
  | { at: 'ready' }
  /** Whether it may be copied to the watch's service. */
  | { at: 'asking' }
  | { at: 'sending' }
  | { at: 'done'; outcome: GarminJobOutcome }
  | { at: 'failed'; failure: unknown };

interface Options {
  job: GarminJob;
  /** The person has not agreed yet that what they send is copied. */
  needsNotice: boolean;
  /** Runs after each try. */
  onTried: () => void;
}

/** One send, from the question whether it may be copied to what came of it. */
export function useGarminSend({ job, needsNotice, onTried }: Options) {
  const { t } = useLocalization();
  const [state, setState] = useState<GarminSendState>({ at: 'ready' });
  const [isOpen, setOpen] = useState(false);
  const isInView = useLatest(isOpen);
  const answer = useRef<(hasAgreed: boolean) => void>(undefined);
  /** Since the last send that arrived: who tries again isn't asked again. */
  const hasAgreed = useRef(false);

  const askToAgree = async () => {
    hasAgreed.current ||= await new Promise<boolean>((resolve) => {
      answer.current = resolve;
      setState({ at: 'asking' });
    });
    return hasAgreed.current;
  };

  const send = async (isForced = false) => {
    try {
      const sent = await sendWithTransferConsent(!needsNotice, askToAgree, (consentToTransfer) => {
        setState({ at: 'sending' });
        return runGarminJob(job, consentToTransfer, isForced);
      });
      if (sent.outcome === 'declined') return;
      hasAgreed.current = false;
      const { result: outcome } = sent;
      setState({ at: 'done', outcome });
      if (outcome.results.length > 0) haptics.success();
      // Who went on with something else is told as well.
      if (!isInView.current) toast.info(t(describeGarminOutcome(outcome)));
    } catch (failure) {
      setState({ at: 'failed', failure });
      if (!isInView.current) toast.error(t('It could not be sent to your watch'));
    }
    onTried();
  };

  const close = () => {
    setOpen(false);
    answer.current?.(false);
  };
  return {
    state,
    isOpen,
    send,
    answer: (isYes: boolean) => (isYes ? answer.current?.(true) : close()),
    /** Shows what is under way or came of it. Otherwise it begins anew, and sends at once where nothing is to choose. */
    open: (sendsAtOnce: boolean) => {
      setOpen(true);
      // The question is still there while the sheet goes.
      if (state.at !== 'ready' && state.at !== 'asking') return;
      setState({ at: 'ready' });
      if (sendsAtOnce) void send();
    },
    close,
    /** For the next time, once the sheet has gone. */
    reset: () => setState((now) => (now.at === 'sending' ? now : { at: 'ready' })),
  };
}
