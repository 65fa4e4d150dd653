import {
  PREVIEW_TODAY_SECTIONS,
  previewGoals,
  unsharedSection,
} from '@corvanta/shared/src/coaching/preview/clientPreview';
import type { CoachingClientPreview } from '@corvanta/shared/src/coaching/preview/CoachingClientPreview';
import { useState } from 'react';
import { PreviewSectionControl, PreviewUnsharedSection } from '../PreviewParts';
import { GoalsProgressSection } from './GoalsProgressSection';
import { TodaySection } from './TodaySection';

interface PreviewTodayTabProps {
  preview: CoachingClientPreview;
  onOpenChat: () => void;
  onOpenTrain: () => void;
  onOpenFuel: () => void;
}

/** The client's day, and how their goals have gone. */
export function PreviewTodayTab({ preview, ...openers }: PreviewTodayTabProps) {
  const [section, setSection] = useState('today');
  const unshared = unsharedSection('today', section);
  const goals = previewGoals(preview.goals, preview.day);
  return (
    <>
      <PreviewSectionControl sections={PREVIEW_TODAY_SECTIONS} value={section} onChange={setSection} />
      {unshared ? (
        <PreviewUnsharedSection
          section={unshared}
          icon={section === 'shared' ? 'people-outline' : 'sparkles-outline'}
        />
      ) : section === 'progress' ? (
        <GoalsProgressSection goals={goals} day={preview.day} />
      ) : (
        <TodaySection preview={preview} goals={goals} {...openers} />
      )}
    </>
  );
}
