import { useState } from 'react';
import { themePoseFor } from '#/components/aurora/auroraPlans';
import { useAuroraShell } from '#/components/aurora/auroraShellContext';
import { SignInPage } from '#/features/account/sign-in/SignInPage';
import { AuroraPage } from '../../kit/AuroraPage';

interface SignInActProps {
  onAdvance: () => void;
  onBack: () => void;
}

/** For whoever has an account. New people go back to the welcome, which leads to the questions and to an account. */
export function SignInAct({ onAdvance, onBack }: SignInActProps) {
  const { cutLights, ...shell } = useAuroraShell();
  const [themeHome] = useState(() => themePoseFor('signin'));
  return (
    <AuroraPage>
      <SignInPage
        {...shell}
        themeHome={themeHome}
        onCutLights={cutLights}
        onAdvance={onAdvance}
        onBack={onBack}
        onCreateAccount={onBack}
      />
    </AuroraPage>
  );
}
