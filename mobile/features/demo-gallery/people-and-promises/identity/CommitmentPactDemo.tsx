import { useState } from 'react';
import { DemoButton } from '../../kit/DemoButton';
import { DemoPage } from '../../kit/DemoPage';
import { NextStep } from '../../kit/NextStep';
import {
  addWeeks,
  buildPactSentence,
  buildStakesSentence,
  formatDeadline,
  PACT_ACTIONS,
  PACT_STAKE_SUGGESTIONS,
} from './pact';
import { PactBody, PactPaper } from './PactPaper';
import { PactTerms, type Terms } from './PactTerms';
import type { Signature } from './SignatureInk';
import { SignedPaper } from './SignedPaper';

const FIRST_TERMS: Terms = {
  action: PACT_ACTIONS[0],
  times: 3,
  weeks: 6,
  reason: PACT_STAKE_SUGGESTIONS[1].text,
};

/** Somebody puts a promise to themselves into words, and signs it. */
export function CommitmentPactDemo({ onClose }: { onClose: () => void }) {
  const [today] = useState(() => new Date());
  const [terms, setTerms] = useState(FIRST_TERMS);
  const [isSigning, setSigning] = useState(false);
  const [isHeld, setHeld] = useState(false);
  const [signature, setSignature] = useState<Signature>({ strokes: [], padWidth: 0, padHeight: 0 });
  const body = (
    <PactBody
      sentence={buildPactSentence({ ...terms, deadline: formatDeadline(addWeeks(today, terms.weeks)) })}
      stakesSentence={buildStakesSentence(terms.reason)}
      size={24}
    />
  );
  return (
    <DemoPage
      key={isSigning ? 'signing' : 'writing'}
      onClose={onClose}
      title={isSigning ? 'Sign it' : 'A promise to yourself'}
      lead={
        isSigning
          ? 'With a finger, as on paper. Nobody else gets to see it.'
          : 'What will you do, and why? Small promises are kept.'
      }
      scrollEnabled={!isHeld}
      footer={
        isSigning ? (
          <NextStep
            label="I promise"
            disabled={signature.strokes.length === 0}
            answer="A missed day breaks no promise: the next one counts. In this example, nothing was kept."
            onClose={onClose}
          />
        ) : (
          <DemoButton title="Now sign it" onPress={() => setSigning(true)} />
        )
      }
    >
      {isSigning ? (
        <SignedPaper
          today={today}
          signature={signature}
          onSign={setSignature}
          onHold={setHeld}
          onChangeTerms={() => setSigning(false)}
        >
          {body}
        </SignedPaper>
      ) : (
        <>
          <PactPaper>{body}</PactPaper>
          <PactTerms terms={terms} onChange={setTerms} />
        </>
      )}
    </DemoPage>
  );
}
