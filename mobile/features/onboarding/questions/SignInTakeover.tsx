import { type ReactNode, useState } from 'react';
import { themePoseFor } from '#/components/aurora/auroraPlans';
import { useAuroraShell } from '#/components/aurora/auroraShellContext';
import { SignInPage } from '#/features/account/sign-in/SignInPage';
import { AuroraPage } from '../kit/AuroraPage';

/** The sign-in in place of the questions, for whoever has an account already. */
export const SignInTakeover = ({ onDone }: { onDone: () => void }) => (
  <AuroraPage>
    <SignInOverLights onAdvance={onDone} onBack={onDone} onCreateAccount={onDone} />
  </AuroraPage>
);

interface AccountStepProps {
  /** What the account is for: the plan that follows from the answers. */
  preview: ReactNode;
  handle: { text: string; onTaken: () => void } | undefined;
  onBack: () => void;
}

/** Gives the answers an account. Once it is there, the next question comes by itself. */
export const AccountStep = (props: AccountStepProps) => (
  <AuroraPage>
    <SignInOverLights initialAct="choose" onAdvance={() => {}} {...props} />
  </AuroraPage>
);

type PageProps = Omit<
  Parameters<typeof SignInPage>[0],
  'controller' | 'themeHome' | 'screenWidth' | 'screenHeight' | 'reduceMotion' | 'onCutLights'
>;

function SignInOverLights(props: PageProps) {
  const { cutLights, ...shell } = useAuroraShell();
  const [themeHome] = useState(() => themePoseFor('signin'));
  return <SignInPage {...shell} themeHome={themeHome} onCutLights={cutLights} {...props} />;
}
