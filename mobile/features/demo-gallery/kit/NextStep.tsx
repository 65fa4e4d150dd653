import { useState } from 'react';
import { Text } from '#/components/type/Text';
import type { IconName } from '#/components/type/Icon';
import { announce } from '#/platform/accessibility/accessibility';
import { DemoButton } from './DemoButton';

interface NextStepProps {
  label: string;
  icon?: IconName;
  disabled?: boolean;
  /** What the step has brought, in a sentence or two. */
  answer: string;
  onStep?: () => void;
  onClose: () => void;
}

/** Ends a page: one step, then what came of it and the way out. */
export function NextStep({ label, icon, disabled, answer, onStep, onClose }: NextStepProps) {
  const [isTaken, setTaken] = useState(false);
  if (!isTaken) {
    const take = () => {
      setTaken(true);
      announce(answer);
      onStep?.();
    };
    return <DemoButton title={label} icon={icon} disabled={disabled} onPress={take} />;
  }
  return (
    <>
      <Text align="center" color="textSecondary">
        {answer}
      </Text>
      <DemoButton title="Done" onPress={onClose} />
    </>
  );
}
