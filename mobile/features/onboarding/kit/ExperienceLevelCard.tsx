import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import type { ReactNode } from 'react';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SelectionCard } from './SelectionCard';

interface ExperienceLevelCardProps {
  option: { title: Phrase; detail: Phrase };
  picture: ReactNode;
  selected: boolean;
  onPress: () => void;
}

/** How long somebody has trained. */
export function ExperienceLevelCard({ option, ...card }: ExperienceLevelCardProps) {
  const { t } = useLocalization();
  return <SelectionCard label={t(option.title)} detail={t(option.detail)} {...card} />;
}
