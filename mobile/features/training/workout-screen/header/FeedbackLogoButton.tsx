import { useState } from 'react';
import { CorvantaLogo } from '#/components/brand/CorvantaLogo';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FeedbackSheet } from './FeedbackSheet';

interface FeedbackLogoButtonProps {
  size?: 'sm' | 'md' | 'lg';
  color?: string;
}

export function FeedbackLogoButton({ size = 'md', color = 'text' }: FeedbackLogoButtonProps) {
  const { t } = useLocalization();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <IconHitboxButton accessibilityLabel={t('Open feedback')} hitSlop={8} onPress={() => setIsOpen(true)}>
        <CorvantaLogo variant="icon" size={size} color={color} />
      </IconHitboxButton>
      <FeedbackSheet visible={isOpen} onClose={() => setIsOpen(false)} />
    </>
  );
}
